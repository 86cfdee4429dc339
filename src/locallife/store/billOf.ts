interface Seller {
  is_discount?: number;
  /** The share of the bill that is paid, in percent. */
  discount_price?: number;
}

/** What is due of a bill of so many cents. `discount`: the share in tenths, "8.5", where the store gives one. */
export function billOf(amount: number, { is_discount, discount_price = 100 }: Seller = {}) {
  if (is_discount !== 1) return { due: amount, saved: 0 };
  const due = Math.min(Math.round((amount * discount_price) / 100), amount);
  return { due, saved: amount - due, discount: (discount_price / 10).toFixed(1).replace('.0', '') };
}
