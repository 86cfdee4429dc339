import { endpoint, signedIn } from './server/endpoint';

/** Type 0: from a store, 1: about a parcel. The page with these messages doesn't show other types. */
const messages = [
  [1, '您的订单已发货', '云杉 S7 全面屏手机已由顺丰速运揽收，预计明天送达。请保持手机畅通。', '09-12 10:24'],
  [0, '山野食集', '高原红苹果上新啦！前100名下单的朋友每箱多送两个，坏果包赔。', '09-11 18:00'],
  [2, '活动推送', '这一条不在这里显示。', '09-11 12:00'],
  [1, '包裹已签收', '手工陶瓷马克杯已放在丰巢柜，取件码请看短信。', '09-08 16:41'],
  [0, '青禾生活馆', '您关注的店铺今天开始换季特卖，绿植与陶瓷低至五折。', '09-05 09:30'],
] as const;

endpoint('message/index', (_, __, call) => {
  signedIn(call);
  return messages.map(([type, title, text, create_time], index) => ({
    mid: 401 - index,
    uid: 8801,
    title,
    text,
    type,
    create_time,
    status: index ? 1 : 0,
  }));
});
