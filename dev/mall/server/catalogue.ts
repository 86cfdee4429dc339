import type { Drawing } from './drawings';

export interface Category {
  id: number;
  name: string;
  drawing: Drawing;
  hue: number;
}

export interface Shop {
  id: number;
  name: string;
  drawing: Drawing;
  hue: number;
  city: string;
  followers: number;
}

export interface Brand {
  id: number;
  name: string;
  letter: string;
  drawing: Drawing;
  hue: number;
}

export interface Goods {
  id: number | bigint;
  name: string;
  brief: string;
  drawing: Drawing;
  hue: number;
  price: number;
  marketPrice: number;
  sales: number;
  stock: number;
  categoryId: number;
  shopId: number;
  brandId: number;
}

export const categories: Category[] = [
  { id: 1, name: '手机数码', drawing: 'phone', hue: 220 },
  { id: 2, name: '居家生活', drawing: 'lamp', hue: 45 },
  { id: 3, name: '美妆个护', drawing: 'perfume', hue: 290 },
  { id: 4, name: '食品生鲜', drawing: 'apple', hue: 355 },
  { id: 5, name: '服饰鞋包', drawing: 'shirt', hue: 210 },
  { id: 6, name: '母婴玩具', drawing: 'bear', hue: 28 },
  { id: 7, name: '运动户外', drawing: 'ball', hue: 22 },
];

export const shops: Shop[] = [
  { id: 11, name: '云杉数码旗舰店', drawing: 'headphones', hue: 215, city: '深圳', followers: 18230 },
  { id: 12, name: '青禾生活馆', drawing: 'plant', hue: 140, city: '杭州', followers: 9642 },
  { id: 13, name: '晨露美妆', drawing: 'cream', hue: 335, city: '上海', followers: 27115 },
  { id: 14, name: '山野食集', drawing: 'honey', hue: 38, city: '昆明', followers: 15408 },
  { id: 15, name: '棉语服饰', drawing: 'dress', hue: 265, city: '广州', followers: 33870 },
  { id: 16, name: '小橡果母婴', drawing: 'blocks', hue: 20, city: '苏州', followers: 7254 },
  { id: 17, name: '远山户外', drawing: 'tent', hue: 170, city: '成都', followers: 11963 },
];

export const brands: Brand[] = [
  { id: 21, name: '云杉', letter: 'Y', drawing: 'headphones', hue: 215 },
  { id: 22, name: '青禾', letter: 'Q', drawing: 'plant', hue: 140 },
  { id: 23, name: '晨露', letter: 'C', drawing: 'cream', hue: 335 },
  { id: 24, name: '山野', letter: 'S', drawing: 'honey', hue: 38 },
  { id: 25, name: '棉语', letter: 'M', drawing: 'dress', hue: 265 },
  { id: 26, name: '小橡果', letter: 'X', drawing: 'blocks', hue: 20 },
  { id: 27, name: '远山', letter: 'Y', drawing: 'tent', hue: 170 },
];

type Row = [Drawing, hue: number, name: string, brief: string, price: number, market: number, sales: number];

// The products of each category, in the order of `categories`. All products of a category are sold by the same shop.
const rows: Row[][] = [
  [
    ['phone', 220, '云杉 S7 全面屏手机 8GB+256GB 雾蓝', '6.5英寸护眼屏，一天一充', 2699, 2999, 8213],
    ['phone', 350, '云杉 S7 青春版 6GB+128GB 珊瑚红', '轻薄机身，拍照清晰', 1599, 1799, 15320],
    ['headphones', 210, '云杉头戴式降噪耳机 蓝牙无线', '主动降噪，续航40小时', 499, 699, 6120],
    ['watch', 160, '云杉运动手表 心率血氧监测 50米防水', '14天长续航', 369, 459, 9874],
    ['speaker', 25, '便携蓝牙音箱 低音炮 户外防水', '小身材，大声量', 129, 199, 21045],
    ['camera', 200, '复古微单相机 入门级 带15-45镜头', '记录每一次出发', 3280, 3680, 932],
  ],
  [
    ['mug', 30, '手工陶瓷马克杯 大容量带勺 420ml', '一窑一色，微波炉可用', 39.9, 59, 18422],
    ['lamp', 45, '护眼台灯 学习专用 三档调光', '无可视频闪', 89, 139, 12003],
    ['candle', 320, '大豆蜡香薰蜡烛 白茶与雪松 200g', '约40小时燃烧', 68, 98, 5310],
    ['cushion', 185, '天鹅绒抱枕 45×45cm 含芯', '柔软回弹，可拆洗', 35, 49, 7764],
    ['plant', 130, '龟背竹 室内绿植 含陶瓷盆', '好养护，净化空气', 58, 88, 4521],
    ['teapot', 15, '朱泥紫砂壶 手工西施壶 220ml', '出水利落，养壶送礼', 268, 398, 861],
    ['flask', 205, '316不锈钢保温杯 500ml 长效保温', '24小时保温', 79.9, 129, 30215],
  ],
  [
    ['cream', 340, '晨露玻尿酸保湿面霜 50g', '清爽不黏腻，敏感肌可用', 128, 198, 22190],
    ['lipstick', 355, '晨露丝绒哑光口红 03 豆沙红', '显白不挑皮', 89, 129, 41020],
    ['bottle', 175, '氨基酸洗发水 控油蓬松 500ml', '温和清洁头皮', 59.9, 89, 17733],
    ['perfume', 290, '晨露淡香水 雨后栀子 50ml', '留香约6小时', 199, 299, 3894],
    ['bottle', 20, '烟酰胺身体乳 保湿滋润 400ml', '秋冬必备', 45, 69, 25510],
  ],
  [
    ['apple', 355, '高原红苹果 脆甜多汁 净重5斤 85mm以上', '坏果包赔', 39.8, 59, 52310],
    ['orange', 30, '赣南脐橙 新鲜现摘 9斤装 大果', '甜而多汁', 45.8, 69, 48021],
    ['pouch', 130, '明前龙井 绿茶 2024新茶 250g', '豆香明显，汤色清亮', 168, 260, 6408],
    ['honey', 42, '秦岭土蜂蜜 百花蜜 500g', '自然成熟，不加糖', 76, 108, 11372],
    ['pouch', 25, '云南小粒咖啡豆 中度烘焙 454g', '坚果与焦糖香', 69, 99, 9127],
    ['pouch', 350, '每日坚果 混合果仁 750g 30小包', '每天一包', 99, 149, 36540],
  ],
  [
    ['shirt', 210, '重磅纯棉T恤 男女同款 宽松短袖', '230g新疆长绒棉', 59, 99, 60112],
    ['shirt', 0, '亚麻混纺衬衫 夏季透气 浅杏色', '越洗越柔软', 139, 199, 4213],
    ['dress', 340, '法式碎花连衣裙 收腰显瘦 中长款', '轻盈雪纺，有内衬', 189, 289, 8846],
    ['shoe', 195, '轻便缓震跑步鞋 网面透气', '单只仅210g', 259, 399, 14209],
    ['bag', 28, '头层牛皮手提包 大容量通勤', '能放下13寸电脑', 459, 699, 2317],
    ['cap', 230, '水洗棉棒球帽 可调节', '软顶不压头', 39, 59, 9920],
  ],
  [
    ['blocks', 45, '榉木积木 100粒 桶装 儿童启蒙', '水性漆，边角打磨', 88, 128, 7021],
    ['bear', 28, '毛绒小熊玩偶 安抚公仔 35cm', '可机洗', 69, 99, 16318],
    ['book', 200, '四季自然图画书 全4册 精装', '3-6岁亲子共读', 78, 128, 5540],
    ['flask', 330, '儿童吸管保温杯 316不锈钢 350ml', '防漏防摔', 85, 119, 13087],
    ['bear', 210, '会讲故事的小熊 早教机', '睡前陪伴', 199, 259, 2986],
  ],
  [
    ['ball', 22, '7号篮球 室内外通用 耐磨吸湿', '手感柔软', 99, 149, 10934],
    ['mat', 280, '天然橡胶瑜伽垫 183×68cm 5mm', '干湿防滑', 158, 228, 6675],
    ['tent', 150, '全自动速开帐篷 3-4人 防雨防晒', '三秒搭建', 239, 359, 3452],
    ['bag', 160, '轻量徒步双肩包 30L 带防雨罩', '透气背负', 179, 269, 5218],
    ['shoe', 130, '防滑徒步鞋 中帮 防泼水', '大底耐磨', 329, 459, 2840],
  ],
];

/** Returns all products, with ids from 101 on. */
export const catalogue = (): Goods[] =>
  rows
    .flatMap((group, index) => group.map((row) => ({ row, index })))
    .map(({ row: [drawing, hue, name, brief, price, marketPrice, sales], index }, number) => ({
      id: 101 + number,
      name,
      brief,
      drawing,
      hue,
      price,
      marketPrice,
      sales,
      stock: 20 + ((number * 37) % 180),
      categoryId: categories[index]!.id,
      shopId: shops[index]!.id,
      // The first brand has products in every category.
      brandId: brands[number % 3 ? index : 0]!.id,
    }));
