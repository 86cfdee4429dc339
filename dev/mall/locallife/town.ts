/*
 * Holds the sample data of the nearby town and turns it into stores with vouchers. The constant
 * tables describe trades, what each trade sells and which stores a district has; `storeOf`
 * combines them, and `stores` runs it over all districts for a session. All other figures come
 * from arithmetic on a store's position, not from chance, so a new session starts with the same
 * values. Ids depend on the order of the tables too, so inserting an entry anywhere but at the end
 * renumbers what follows.
 */
import type { Drawing } from '../server/drawings';
import { own } from '../server/endpoint';

/**
 * `storeId` leads back to the store that holds the voucher in its `goods`. Both prices are plain
 * numbers, which the endpoints format with two decimals.
 */
export interface VoucherGoods {
  id: number;
  storeId: number;
  name: string;
  drawing: Drawing;
  hue: number;
  price: number;
  marketPrice: number;
  sales: number;
  stock: number;
  likes: number;
}

/**
 * `categoryId` and `districtId` refer to `categories` and `districts`, and the store list filters
 * by them. `lat` and `lng` are in degrees, as the distance calculation expects.
 */
export interface Store {
  id: number;
  name: string;
  title: string;
  drawing: Drawing;
  hue: number;
  categoryId: number;
  districtId: number;
  lat: number;
  lng: number;
  address: string;
  /**
   * Empty for some stores, so readers must cope with a store without a number.
   */
  phone: string;
  hours: [opens: string, closes: string];
  /** The share of a bill that customers pay, in percent. */
  share: number;
  visits: number;
  likes: number;
  goods: VoucherGoods[];
}

/**
 * Ids start at 1, because the store list treats category 0 as no filter.
 */
export const categories = ['美食', '甜品饮品', '丽人', '休闲玩乐', '运动健身', '亲子', '生活服务'].map(
  (title, index) => ({ id: index + 1, title }),
);

/**
 * The labelled positions match the order in which `storeOf` unpacks an entry. The category isn't
 * repeated here, since it belongs to the trade.
 */
type Sold = [Drawing, hue: number, name: string, price: number, market: number];

/**
 * The category must be spelled exactly like a title in `categories`, because `storeOf` looks it up
 * by that text and expects a match. `satisfies` checks the entries but keeps the exact keys, from
 * which `Trade` is made.
 */
const trades = {
  dimsum: ['美食', '现点现蒸的广式早茶', 'steamer', 38],
  noodles: ['美食', '手工面与慢炖汤底', 'noodles', 200],
  hotpot: ['美食', '现切鲜肉 现熬锅底', 'hotpot', 5],
  grill: ['美食', '果木炭火 现串现烤', 'skewers', 15],
  burger: ['美食', '每日现做面包胚', 'burger', 30],
  tea: ['甜品饮品', '鲜奶现萃茶', 'milktea', 25],
  coffee: ['甜品饮品', '自家烘焙 手冲咖啡', 'mug', 28],
  cake: ['甜品饮品', '动物奶油 当天现做', 'cake', 340],
  hair: ['丽人', '资深发型师 一对一设计', 'scissors', 265],
  nails: ['丽人', '进口甲油胶 不伤甲', 'lipstick', 345],
  skin: ['丽人', '温和护理 不推销', 'cream', 175],
  karaoke: ['休闲玩乐', '专业音响 主题包间', 'microphone', 300],
  cinema: ['休闲玩乐', '激光巨幕 沙发座椅', 'popcorn', 355],
  gym: ['运动健身', '全天开放 私教可约', 'dumbbell', 220],
  ball: ['运动健身', '专业地胶 免费停车', 'ball', 22],
  kids: ['亲子', '1-8岁室内乐园', 'blocks', 45],
  laundry: ['生活服务', '免费上门取送', 'washer', 200],
  pets: ['生活服务', '洗护美容 家庭寄养', 'paw', 28],
  photo: ['生活服务', '证件照立等可取', 'camera', 210],
} satisfies Record<string, [category: string, title: string, Drawing, hue: number]>;

type Trade = keyof typeof trades;

/**
 * The record type demands an entry for every trade, so a new trade without goods doesn't compile.
 * The position in a list becomes the end of the voucher's id, which has room for 100 entries
 * before it would run into the ids of the next store.
 */
const sold: Record<Trade, Sold[]> = {
  dimsum: [
    ['steamer', 38, '双人早茶套餐 六点一汤', 98, 138],
    ['steamer', 45, '鲜虾饺皇 一笼四只', 22.8, 32],
    ['steamer', 30, '蟹籽烧卖 一笼四只', 19.8, 28],
    ['steamer', 50, '流沙奶黄包 一笼三只', 16.8, 22],
    ['steamer', 20, '豉汁蒸凤爪', 18, 25],
    ['noodles', 30, '皮蛋瘦肉粥', 12, 18],
    ['steamer', 60, '韭黄鲜虾肠粉', 20, 28],
    ['cake', 45, '酥皮蛋挞 三只', 13.5, 18],
    ['steamer', 15, '蜜汁叉烧包 一笼三只', 15.8, 21],
    ['cake', 30, '马拉糕', 12.8, 16],
    ['noodles', 45, '干炒牛河', 32, 42],
    ['steamer', 25, '糯米鸡', 16, 22],
    ['teapot', 15, '茶位 普洱或菊花 一位', 6, 8],
    ['steamer', 35, '四人家庭早茶 十点两汤', 198, 288],
  ],
  noodles: [
    ['noodles', 200, '招牌牛腩面套餐 配时蔬与汤', 28, 36],
    ['noodles', 5, '红油抄手面', 18.8, 24],
    ['noodles', 140, '清汤云吞面', 19.9, 25],
    ['noodles', 30, '双人面食套餐', 45, 68],
  ],
  hotpot: [
    ['hotpot', 5, '四人鸳鸯火锅套餐 可选锅底', 238, 328],
    ['hotpot', 350, '双人毛肚火锅', 138, 198],
    ['hotpot', 20, '100元代金券 全场通用', 85, 100],
  ],
  grill: [
    ['skewers', 15, '双人烧烤拼盘', 88, 128],
    ['skewers', 30, '羊肉串 十串', 39.9, 50],
    ['skewers', 0, '六人聚会大拼', 268, 398],
    ['flask', 205, '冰镇酸梅汤 一扎', 15, 22],
  ],
  burger: [
    ['burger', 30, '经典牛肉堡套餐 配薯条可乐', 32.9, 45],
    ['burger', 15, '双层芝士堡', 29.9, 38],
    ['burger', 45, '炸鸡四件桶', 49, 69],
  ],
  tea: [
    ['milktea', 25, '黑糖珍珠鲜奶 大杯', 13.9, 18],
    ['milktea', 340, '满杯草莓', 16.9, 23],
    ['milktea', 100, '茉莉奶绿 两杯', 22, 30],
  ],
  coffee: [
    ['mug', 28, '拿铁 冷热可选', 17.9, 26],
    ['mug', 200, '手冲单品咖啡', 28, 38],
    ['cake', 30, '咖啡配巴斯克蛋糕', 36, 52],
  ],
  cake: [
    ['cake', 340, '草莓奶油蛋糕 6英寸', 128, 188],
    ['cake', 45, '芒果千层 8英寸', 168, 238],
    ['cake', 25, '提拉米苏 单人份', 25.9, 35],
  ],
  hair: [
    ['scissors', 265, '总监洗剪吹', 68, 128],
    ['scissors', 330, '烫染二选一 不限发长', 298, 598],
  ],
  nails: [
    ['lipstick', 345, '纯色美甲 手部', 69, 128],
    ['lipstick', 10, '手绘款式任选', 128, 198],
  ],
  skin: [
    ['cream', 175, '深层补水护理 60分钟', 128, 298],
    ['candle', 320, '肩颈舒缓 45分钟', 99, 168],
  ],
  karaoke: [
    ['microphone', 300, '下午场小包间 3小时', 68, 168],
    ['microphone', 220, '黄金档中包间 3小时 送小食', 198, 388],
  ],
  cinema: [
    ['popcorn', 355, '2D/3D电影票 一张', 35, 60],
    ['popcorn', 45, '双人票配爆米花可乐', 89, 150],
  ],
  gym: [
    ['dumbbell', 220, '单次体验 不限时', 19.9, 50],
    ['dumbbell', 150, '月卡', 199, 399],
    ['mat', 280, '瑜伽小班课 一节', 39, 80],
  ],
  ball: [
    ['ball', 22, '羽毛球场 1小时', 45, 60],
    ['ball', 200, '篮球半场 2小时', 120, 180],
  ],
  kids: [
    ['blocks', 45, '乐园单次票 一大一小', 58, 98],
    ['bear', 28, '周末手工课', 69, 120],
    ['book', 200, '绘本馆次卡 十次', 199, 300],
  ],
  laundry: [
    ['washer', 200, '衬衫或T恤 五件任洗', 59, 90],
    ['washer', 260, '羽绒服清洗 一件', 45, 70],
  ],
  pets: [
    ['paw', 28, '小型犬洗护', 58, 98],
    ['paw', 200, '猫咪寄养 一天', 49, 70],
  ],
  photo: [
    ['camera', 210, '精修证件照 含电子版', 49, 99],
    ['camera', 340, '情侣写真 一组九张', 299, 599],
  ],
};

/**
 * `lat` and `lng` are the centre from which the stores are spread out, and `street` is the
 * beginning of their addresses.
 */
interface District {
  id: number;
  name: string;
  lat: number;
  lng: number;
  street: string;
  stores: [name: string, Trade][];
}

/**
 * Store ids count on from one district to the next: the 24 stores of the first get 5001 to 5024,
 * and the second begins at 5025. The last district has no stores, so it appears in the list of
 * districts with a count of 0.
 */
export const districts: District[] = [
  {
    id: 61,
    name: '体育西商圈',
    lat: 23.132,
    lng: 113.3215,
    street: '天河区体育西路',
    stores: [
      ['老城早茶楼', 'dimsum'],
      ['巷口牛腩面', 'noodles'],
      ['沸点火锅', 'hotpot'],
      ['木炭小院', 'grill'],
      ['大块头汉堡', 'burger'],
      ['三更面馆', 'noodles'],
      ['蜀香毛肚火锅', 'hotpot'],
      ['晚风烧烤', 'grill'],
      ['金灶点心', 'dimsum'],
      ['转角汉堡屋', 'burger'],
      ['一碗小面', 'noodles'],
      ['北岸铜锅', 'hotpot'],
      ['江边烤串', 'grill'],
      ['茉莉奶茶铺', 'tea'],
      ['慢半拍咖啡', 'coffee'],
      ['云朵蛋糕房', 'cake'],
      ['剪影美发', 'hair'],
      ['初雪美甲', 'nails'],
      ['麦浪歌房', 'karaoke'],
      ['银河影院', 'cinema'],
      ['铁匠健身', 'gym'],
      ['积木王国', 'kids'],
      ['白鸽洗衣', 'laundry'],
      ['毛球宠物', 'pets'],
    ],
  },
  {
    id: 62,
    name: '珠江新城',
    lat: 23.1195,
    lng: 113.3245,
    street: '天河区花城大道',
    stores: [
      ['江景点心坊', 'dimsum'],
      ['拾味火锅', 'hotpot'],
      ['高峰咖啡', 'coffee'],
      ['鹿角影院', 'cinema'],
      ['流光摄影', 'photo'],
      ['白露护肤', 'skin'],
      ['羽球公社', 'ball'],
      ['小树屋亲子乐园', 'kids'],
      ['快净洗衣', 'laundry'],
    ],
  },
  {
    id: 63,
    name: '北京路',
    lat: 23.1255,
    lng: 113.2695,
    street: '越秀区惠福东路',
    stores: [
      ['骑楼面家', 'noodles'],
      ['老街糖水', 'tea'],
      ['炉边烤肉', 'grill'],
      ['旧时光照相馆', 'photo'],
      ['木梳美发', 'hair'],
    ],
  },
  {
    id: 64,
    name: '江南西',
    lat: 23.0935,
    lng: 113.27,
    street: '海珠区江南西路',
    stores: [
      ['桥头汉堡', 'burger'],
      ['汽水歌房', 'karaoke'],
    ],
  },
  { id: 65, name: '万胜围', lat: 23.101, lng: 113.386, street: '海珠区新港东路', stores: [] },
];

/**
 * `place` is the position within the district and `number` the position among all stores, both
 * from 0. The first spreads coordinates, addresses and hues; the second gives the id and the
 * figures. The visits fall by 613 per store and would become negative from the 45th store on.
 */
function storeOf(district: District, [name, trade]: [string, Trade], place: number, number: number): Store {
  const [category, title, drawing, hue] = trades[trade];
  // The second store has number 1 and so id 5002, and its vouchers start at 500200.
  const id = 5001 + number;
  // The remainders scatter the stores by at most 0.006 degrees each way. For place 1, 7 % 11 adds
  // 0.0042 to the latitude and 5 % 13 adds 0.0025 to the longitude. The share repeats after five
  // stores, so the first pays 90 percent and the second the full price. Inside `goods`, `hue` and
  // `name` are those of the voucher and hide the store's.
  return {
    id,
    name,
    title,
    drawing,
    hue: (hue + place * 9) % 360,
    categoryId: categories.find((one) => one.title === category)!.id,
    districtId: district.id,
    lat: district.lat + ((place * 7) % 11) * 0.0006,
    lng: district.lng + ((place * 5) % 13) * 0.0005,
    address: `${district.street}${12 + place * 6}号${1 + (place % 3)}楼`,
    phone: number % 9 === 4 ? '' : `020-3800${1001 + number}`,
    hours: trade === 'dimsum' ? ['07:30', '14:30'] : ['10:00', '22:00'],
    share: [90, 100, 85, 100, 95][number % 5]!,
    visits: 26_800 - number * 613,
    likes: 1200 + ((number * 977) % 3400),
    goods: sold[trade].map(([drawing, hue, name, price, marketPrice], index) => ({
      id: id * 100 + index,
      storeId: id,
      name,
      drawing,
      hue,
      price,
      marketPrice,
      sales: 40 + ((number * 131 + index * 487) % 4200),
      stock: 30 + ((number * 17 + index * 29) % 300),
      likes: 8 + ((number * 31 + index * 17) % 260),
    })),
  };
}

/** The nearby stores. Each session has its own copy, which it can change. */
export const stores = own(() =>
  districts
    .flatMap((district) => district.stores.map((store, place) => ({ district, store, place })))
    .map(({ district, store, place }, number) => storeOf(district, store, place, number)),
);

/** The vouchers of all stores. A voucher's id is its store's id, followed by two more digits. */
export const vouchers = own((state) => stores(state).flatMap(({ goods }) => goods));
