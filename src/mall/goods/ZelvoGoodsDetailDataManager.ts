import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import type { Id } from '@/models/json';
import type { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { OLCartRequest } from '../cart/OLCartRequest';

/** How the product is sold. With `teambuy` (group buying), the shopper first chooses the product options in a sheet. */
export type GoodsDetailDataType = 'unknown' | 'normal' | 'teambuy';

export interface GoodsBasicInfo {
  goods_id?: Id;
  /** A placeholder for the number in stock, always 1. Only used for group buying, which isn't available yet. */
  goods_number: number;
  activity_type?: string;
}

export interface GoodsExtraInfo {
  /** The quantity that the shopper has chosen. */
  num: number;
  /** Whether there is a purchase limit. If so, each shopper can buy at most `xiangou_num`. */
  is_xiangou: boolean;
  xiangou_num: number;
  /** The id of the special offer, if the product's `activity_type` is `GROUPBUY_GOODS` or `SPIKE_GOODS`. */
  object_id?: Id;
}

/** A product's options, such as its colour, and the shopper's choices. */
export interface ZelvoGoodsSpecificationManager {
  specifications: { title: string; selectedId?: Id }[];
  price: number;
  stock: number;
  picture: string;
}

/** The product, options and quantity that the shopper is about to buy, shared by all views on the product page. */
export class ZelvoGoodsDetailDataManager {
  dataType: GoodsDetailDataType = 'unknown';
  /** The product's video, which can play in place of the pictures. */
  videoInfo?: { url: string };
  specificationManager?: ZelvoGoodsSpecificationManager;
  goodsBasicInfo?: GoodsBasicInfo;
  goodsExtraInfo?: GoodsExtraInfo;

  /**
   * Updates the data after the product has loaded. Keeps the chosen quantity if the stock and the purchase limit allow
   * it.
   */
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
    // Reset the quantity only if the shopper hasn't changed it in the meantime.
    const extra = this.goodsExtraInfo;
    if (extra?.num === goods.num) this.goodsExtraInfo = { ...extra, num: 1 };
    ZelvoBaseApp.showAndDismiss('success', '加入购物车成功');
  };
}

/** Returns the number that each shopper can buy, or 0 if there is no limit. Flash sales have their own limit. */
function purchaseLimit(goods: OLMaterialDetialGoodsInfo) {
  if (goods.isInSeckill) return ZelvoModelDataParseUtil.parseInt(goods.seckill.sec_limit);
  return goods.is_xiangou === 1 ? (goods.xiangou_num ?? 0) : 0;
}
