import { TextController } from '@/toolkit/TextController';
import type { X } from '../models/BarterGoodsMyGoodsModel';

/** The shopper's offer for an exchange: their own goods, value units (the currency of the barter edition) or both. */
export class ExchangeOffer {
  isTessorBarter = false;
  /** The amount in value units. */
  shieldNum = new TextController();
  userGoodsNum = 1;
  private chosen?: X;

  get userGoods() {
    return this.chosen;
  }

  set userGoods(goods: X | undefined) {
    this.chosen = goods;
    if (goods) this.userGoodsNum = Math.min(this.userGoodsNum, this.stock);
  }

  /**
   * How many items of the chosen product the shopper can offer. If the response doesn't contain the product's stock,
   * this is 1.
   */
  get stock() {
    return this.chosen?.stock ?? 1;
  }

  private get payType() {
    if (this.chosen) return this.isTessorBarter ? 3 : 0;
    return this.isTessorBarter ? 1 : undefined;
  }

  /** The offer as request parameters. */
  get parameters() {
    return {
      pay_type: this.payType,
      user_goods_num: this.userGoodsNum,
      user_goods_id: this.chosen?.goods_id,
      shield_num: this.isTessorBarter ? this.shieldNum.text || '0.00' : undefined,
    };
  }
}
