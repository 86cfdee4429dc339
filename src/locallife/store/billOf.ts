interface Seller {
  is_discount?: number;
  /** The share of the bill that the shopper pays, in percent. */
  discount_price?: number;
}

/**
 * Returns the amount due on a bill and the amount saved, both in cents. The returned `discount` is the share that the
 * shopper pays, in tenths. For example, "8.5" means 15 % off.
 */
export function billOf(amount: number, { is_discount, discount_price = 100 }: Seller = {}) {
  if (is_discount !== 1) return { due: amount, saved: 0 };
  const due = Math.min(Math.round((amount * discount_price) / 100), amount);
  return { due, saved: amount - due, discount: (discount_price / 10).toFixed(1).replace('.0', '') };
}
