import type { Id } from '@/models/json';
import { brands, catalogue, categories, type Goods, shops } from './catalogue';
import { day, now } from './time';

export interface Address {
  id: number;
  consignee: string;
  mobile: string;
  /** Province, city, district and, in some places, street. */
  regions: { id: number; name: string }[];
  street: string;
  isDefault: boolean;
}

export interface CartLine {
  id: number;
  goodsId: Id;
  number: number;
  isChecked: boolean;
}

export interface Order {
  id: number;
  sn: string;
  status: 'await_pay' | 'await_ship' | 'shipped' | 'finished' | 'canceled';
  lines: { goodsId: Id; number: number; price: number }[];
  shopId: number;
  addressId: number;
  shippingFee: number;
  fromBalance?: number;
  /** The flash sale that the prices come from. */
  secId?: Id;
  /** Seconds since 1970. */
  time: number;
  isCommented: boolean;
}

const guangzhou = [
  { id: 440000, name: '广东省' },
  { id: 440100, name: '广州市' },
  { id: 440104, name: '天河区' },
];

/** The data of one session of the sample mall. Data that only one file needs is kept there, with `own`. */
export class MallState {
  categories = categories;
  shops = structuredClone(shops);
  brands = brands;
  goods: Goods[] = catalogue();
  collected = new Set<string>(['104', '119']);
  followedShops = new Set<string>(['12']);
  /** Ids of the viewed products, latest first. */
  history: Id[] = [123, 107, 131, 115, 102];
  cart: CartLine[] = [
    { id: 901, goodsId: 107, number: 2, isChecked: true },
    { id: 902, goodsId: 113, number: 1, isChecked: false },
    { id: 903, goodsId: 119, number: 1, isChecked: true },
  ];
  orders: Order[] = sampleOrders(this.goods);
  addresses: Address[] = [
    {
      id: 51,
      consignee: '林小满',
      mobile: '13800138000',
      regions: guangzhou,
      street: '体育西路18号1203房',
      isDefault: true,
    },
    {
      id: 52,
      consignee: '林建国',
      mobile: '13900139000',
      regions: guangzhou,
      street: '龙口东路7号大院3栋',
      isDefault: false,
    },
  ];
  user = {
    id: 8801,
    name: 'linxiaoman',
    nickName: '小满',
    mobile: '13800138000',
    password: 'abc12345',
    payPassword: '123456',
    avatar: '',
    money: 1286.5,
    points: 3520,
  };
  private lastId = 1000;
  private uploads: { type: string; data: Buffer }[] = [];

  /** @param address The URL of this session, with which the URLs of its pictures begin. */
  constructor(readonly address: string) {
    this.user.avatar = this.picture('avatar/8801');
  }

  nextId() {
    return ++this.lastId;
  }

  /**
   * Returns the URL of a drawn picture, such as "goods/123", "goods/123/2" (another view), "wide/123", "shop/12",
   * "brand/22", "category/3", "avatar/7" or "banner/1".
   */
  picture(name: string) {
    return `${this.address}/picture/${name}.svg`;
  }

  /** Stores an uploaded picture, and returns its URL. */
  async keep(file: File) {
    this.uploads.push({ type: file.type, data: Buffer.from(await file.arrayBuffer()) });
    return `${this.address}/picture/upload/${this.uploads.length - 1}`;
  }

  upload(index: number) {
    return this.uploads[index];
  }
}

function sampleOrders(goods: Goods[]): Order[] {
  const states = ['await_pay', 'await_ship', 'shipped', 'finished', 'finished'] as const;
  return Array.from({ length: 23 }, (_, index) => {
    const first = goods[(index * 7) % goods.length]!;
    const sameShop = goods.filter((one) => one.shopId === first.shopId && one !== first);
    const lines = [first, ...sameShop.slice(0, index % 3 === 2 ? 1 : 0)];
    const time = now() - 600 - index * day;
    const secId = index === 5 ? 5001 : undefined;
    return {
      id: 7023 - index,
      sn: `${new Date(time * 1000).toISOString().slice(0, 10).replaceAll('-', '')}${String(68_231 + index * 17)}`,
      status: states[index % states.length]!,
      lines: lines.map((one, place) => ({
        goodsId: one.id,
        number: 1 + ((index + place) % 2),
        price: secId ? one.price - 5 : one.price,
      })),
      secId,
      shopId: first.shopId,
      addressId: 51,
      shippingFee: index % 4 === 1 ? 8 : 0,
      time,
      isCommented: index % states.length === 4,
    };
  });
}
