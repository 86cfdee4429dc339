import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import type { Id } from '@/models/json';
import type { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { OLCartRequest } from '../cart/OLCartRequest';

/** Teams buy through a sheet in which they choose a specification first. */
export type GoodsDetailDataType = 'unknown' | 'normal' | 'teambuy';

export interface GoodsBasicInfo {
  goods_id?: Id;
  /** Pieces in stock, as far as no specification is chosen. */
  goods_number: number;
  activity_type?: string;
}

export interface GoodsExtraInfo {
  /** How many the shopper wants. */
  num: number;
  /** One shopper gets no more than `xiangou_num`. */
  is_xiangou: boolean;
  xiangou_num: number;
  /** The goods within a group buy or flash sale. */
  object_id?: Id;
}

/** The variants of a goods, and what was chosen of them. */
export interface ZelvoGoodsSpecificationManager {
  specifications: { title: string; selectedId?: Id }[];
  price: number;
  stock: number;
  picture: string;
}

/** What the shopper is about to buy on one goods page; the views of that page share it. */
export class ZelvoGoodsDetailDataManager {
  dataType: GoodsDetailDataType = 'unknown';
  /** Goods with a video play it in place of their pictures. */
  videoInfo?: { url: string };
  specificationManager?: ZelvoGoodsSpecificationManager;
  goodsBasicInfo?: GoodsBasicInfo;
  goodsExtraInfo?: GoodsExtraInfo;

  /** Takes over a new answer. The number that the shopper has chosen stays, as far as that can still be had. */
  init(goods: OLMaterialDetialGoodsInfo) {
    const limit = purchaseLimit(goods);
    const chosen = this.goodsExtraInfo?.num ?? 1;
    this.goodsBasicInfo = { goods_id: goods.goods_id, goods_number: 1 };
    this.goodsExtraInfo = {
      num: Math.max(Math.min(chosen, goods.stock, limit || chosen), 1),
      is_xiangou: limit > 0,
      xiangou_num: limit,
    };
  }

  getStock() {
    return this.specificationManager?.stock || (this.goodsBasicInfo?.goods_number ?? 0);
  }

  getRealPrice() {
    return ZelvoPriceUtil.getGoodsPrice(0, this.specificationManager?.price);
  }

  addCart = async () => {
    const goods = { id: this.goodsBasicInfo?.goods_id, num: this.goodsExtraInfo?.num ?? 1, attr_id: [] };
    if (!(await new OLCartRequest().addGoods(goods))) return;
    // The next ones are chosen anew.
    const extra = this.goodsExtraInfo;
    if (extra?.num === goods.num) this.goodsExtraInfo = { ...extra, num: 1 };
    ZelvoBaseApp.showAndDismiss('success', '加入购物车成功');
  };
}

/** 0: as many as there are. A flash sale has a limit of its own. */
function purchaseLimit(goods: OLMaterialDetialGoodsInfo) {
  if (goods.isInSeckill) return ZelvoModelDataParseUtil.parseInt(goods.seckill.sec_limit);
  return goods.is_xiangou === 1 ? (goods.xiangou_num ?? 0) : 0;
}
