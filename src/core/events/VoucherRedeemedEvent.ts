/** The merchant has redeemed the voucher with this code, or may have. */
export class VoucherRedeemedEvent {
  constructor(readonly code: string) {}
}
