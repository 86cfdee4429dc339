import { endpoint } from '../server/endpoint';

type Article = [title: string, ...paragraphs: string[]];

const help: Article[] = [
  ['什么是衡值豆？', '衡值豆是易物时使用的价值单位。商品价值不相等时，可以用衡值豆补足差额。'],
  [
    '如何发起易物？',
    '打开想要的商品，选择用自己的商品、衡值豆或两者一起交换，再点“发起易物”。',
    '对方同意后，双方各自寄出商品并填写快递单号。',
  ],
  ['对方没有回复怎么办？', '对方2小时内没有回复，订单会自动关闭，您的商品和衡值豆不会减少。'],
  ['收到的商品与描述不符怎么办？', '请先不要确认收货，保留照片并联系客服，我们会在1个工作日内处理。'],
];

const about: Article[] = [
  ['关于澄岚消费通', '我们让每一次消费都有价值：买得放心，也能把闲置换成需要的好物。'],
  ['联系我们', '客服时间：每天 9:00 至 21:00'],
];

const written = (articles: Article[]) =>
  articles.map(([title, ...paragraphs], index) => ({
    id: index + 1,
    title,
    content: paragraphs.map((paragraph) => `<p>${paragraph}</p>`).join(''),
    sort_order: index,
  }));

/** "0": the mall's phone number, "1": questions and answers, "2": about the mall. */
endpoint('shop/system', (_, { type }) =>
  type === '0' ? { phone: '4000000000' } : written(type === '1' ? help : about),
);
