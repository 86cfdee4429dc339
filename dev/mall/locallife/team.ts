/*
 * Answers the requests of the invitation pages: the shopper's invitation, its posters and the team
 * of invited members. The team is one constant list computed when the module loads, so it is the
 * same for every session and must not be changed by a handler. The list and the ranking share
 * `row` and add their own dates to it. All four requests need a signed-in shopper.
 */
import { yuan } from '../goods';
import { endpoint, page, refusal, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { timeText } from '../server/time';
import { posterTitles } from './pictures';

const inviteCode = 'XM8801';

endpoint('invite/user', (state, _, call) => {
  signedIn(call);
  return {
    invite_code: inviteCode,
    invite_qrcode_image: state.picture(`code/${inviteCode}`),
    invite_template: '邀请好友注册，一起领取消费金',
    invite_explain: '',
    invite_url: `https://example.com/invite/${inviteCode}`,
  };
});

endpoint('user/promotion_poster', (state, { poster_id = 0 }, call) => {
  signedIn(call);
  // A poster's id is its index in `posterTitles`, so the length is the first invalid id.
  if (poster_id >= posterTitles.length) throw refusal('海报不存在');
  const picture = (id: number) => state.picture(`poster/${id}/${inviteCode}`);
  return {
    img_url: picture(poster_id),
    list: posterTitles.map((title, index) => ({
      creattime: 1_790_000_000 + index,
      img_url: picture(index),
      poster_id: index,
      status: 1,
      title,
    })),
  };
});

const names = ['林小雨', '周明', '陈一航', '黄可可', '何叶', '许安', '梁思远', '苏晴'];

/**
 * Names repeat after eight members and then get a number: index 8 is the first name followed by 2.
 * Later members joined earlier, about three days apart, so the list runs from newest to oldest.
 */
const members = Array.from({ length: 25 }, (_, index) => ({
  id: 8901 + index,
  name: names[index % names.length]! + (index < names.length ? '' : Math.floor(index / names.length) + 1),
  recruits: (index * 7) % 23,
  income: ((index * 3719) % 90_000) / 100,
  joined: 1_796_000_000 - index * 260_000,
}));

const total = (date_type: string, recruit_count: number, income: number) => ({
  date_type,
  recruit_count,
  expected_income: income.toFixed(2),
  formatted_expected_income: yuan(income),
});

/**
 * Last month's figures are fractions of the totals. The member at index 1 has 7 recruits and an
 * income of 37.19, which gives 1 recruit and 7.44 for last month.
 */
const row = (state: MallState, member: (typeof members)[number]) => ({
  user_id: member.id,
  user_name: member.name,
  user_mobile: `138****${member.id}`,
  user_picture: state.picture(`avatar/${member.id}`),
  total: [
    total('all', member.recruits, member.income),
    total('last_month', Math.floor(member.recruits / 4), member.income / 5),
  ],
});

endpoint('invite/team/list', (state, body, call) => {
  signedIn(call);
  return page(members, body, (member) => ({
    ...row(state, member),
    add_time: timeText(member.joined).slice(0, 10),
    parent_id: state.user.id,
    is_separate: '0',
  }));
});

/**
 * The keys are the values of `type` that a request can send. A new ranking needs just another
 * entry here.
 */
const ranks: Record<string, (member: (typeof members)[number]) => number> = {
  activation: ({ joined }) => joined,
  income_7days: ({ income }) => income,
  recruit_7days: ({ recruits }) => recruits,
};

endpoint('invite/team/rank', (state, body, call) => {
  signedIn(call);
  // An unlisted type gives undefined, which is refused before the sort would call it.
  const value = ranks[body.type];
  if (!value) throw refusal('没有找到相关内容');
  // Highest value first, so `activation` starts with the latest member. Sorting a copy keeps the
  // order of `members` for the team list.
  const ranked = members.toSorted((one, other) => value(other) - value(one));
  return page(ranked, body, (member) => ({
    ...row(state, member),
    last_login_time: timeText(member.joined + 3 * 86_400).slice(0, 10),
  }));
});
