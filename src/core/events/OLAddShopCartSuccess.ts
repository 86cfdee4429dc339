/** Goods were put into the cart, or the cart may have changed otherwise. */
export class OLAddShopCartSuccess {}
