import type { Id } from '@/models/json';

/** These goods were put into the cart, or the cart may have changed otherwise. */
export class OLAddShopCartSuccess {
  constructor(readonly goodsId?: Id | string) {}
}
