const cents = (price: string) => Math.round(Number(price || Number.NaN) * 100);

/** The price in tenths of the usual one, cut after the first decimal: 85 of 100 is "8.5". Nothing when it isn't lower. */
export function discount(price: string, usualPrice: string) {
  const [now, usual] = [cents(price), cents(usualPrice)];
  return now < usual ? (Math.floor((now * 100) / usual) / 10).toFixed(1) : undefined;
}
