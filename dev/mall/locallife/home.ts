/*
 * Serves the start page's banner and the articles shown there and in the article section. Articles
 * aren't stored: each request generates the same 34 from their index, with dates counted back from
 * now. The article endpoint filters them by category and includes the text, while home/advnew
 * pages through all of them without it.
 */
import { type Body, endpoint, page, sameId } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { day, now, timeText } from '../server/time';
import { slides } from './stores';

/** There is no app update. A journey that needs an update plans another answer. */
endpoint('app/device', () => ({ content: '', is_true: 0, device: '1.0.0', url: '', is_update: 0 }));

endpoint('home/touch', (state) => ({
  banner: slides(state).map((slide, place) => ({ ...slide, ad_id: place + 1, ad_name: `活动${place + 1}` })),
  list: [],
}));

/**
 * Ids are positions counted from 1. Articles only get categories 1 to 3, so the fourth one opens
 * an empty list.
 */
const articleCategories = ['探店', '省钱攻略', '活动公告', '平台资讯'];
const titles = [
  '体育西一带的早茶，本地人会去这几家',
  '一个人也能吃的火锅，人均不到五十',
  '周末带孩子去哪儿：三家室内乐园实测',
  '用消费金买单，怎样最划算',
  '提货券怎么用？一张图看懂',
  '夜宵地图：十点以后还开着的烧烤店',
  '咖啡师推荐的三种手冲豆子',
];

/**
 * Ids run from 401 to 434 and depend only on the index, so an article keeps its id between
 * requests. The seven titles repeat.
 */
function articles(state: MallState) {
  return Array.from({ length: 34 }, (_, index) => {
    const picture = state.picture(`slogan/${index}`);
    return {
      id: 401 + index,
      category: 1 + (index % 3),
      title: titles[index % titles.length]!,
      picture,
      time: timeText(now() - index * day).slice(0, 10),
      readers: 86 + ((index * 367) % 4000),
      isPicture: index % 6 === 4,
    };
  });
}

const content = (title: string, picture: string) =>
  `<h2>${title}</h2><p>周六上午十点到店，门口只有两桌在等。点了招牌和一份时令小菜，分量足，两个人刚刚好。</p>
  <p><img src="${picture}" width="700"></p><p><b>小贴士：</b>用提货券可以直接核销，出示二维码就行，过期会自动退款。</p>
  <ul><li>营业时间：10:00-22:00</li><li>人均：约45元</li></ul>`;

endpoint('article/cat/list', () =>
  articleCategories.map((cat_name, index) => ({
    id: index + 1,
    cat_name,
    keywords: '',
    cat_desc: '',
    sort_order: index,
    show_in_nav: 1,
    parent_id: 0,
  })),
);

endpoint('article', (state, body: Body) => {
  // A category that is missing, 0 or not a number turns off the filter.
  const found = articles(state).filter(
    ({ category }) => !Number(body.cat_id) || sameId(category, body.cat_id),
  );
  // Some text articles go out without a picture, such as 402 and 407. Article 417 also fits that
  // pattern, but it is a picture article and keeps its file.
  return page(found, body, (article) => ({
    id: article.id,
    title: article.title,
    content: content(article.title, article.picture),
    description: '',
    file_url: article.id % 5 === 2 && !article.isPicture ? '' : article.picture,
    link: '',
    add_time: article.time,
    amity_time: article.time,
    album: [],
    type: article.isPicture ? 1 : 0,
    volume: article.readers,
  }));
});

endpoint('home/advnew', (state, body) =>
  page(articles(state), body, ({ id, title, picture, time, readers }) => ({
    id,
    title,
    content: '',
    description: '',
    ad_type: 0,
    ad_link: '',
    file_url: picture,
    add_time: time,
    amity_time: time,
    type: 0,
    volume: readers,
  })),
);
