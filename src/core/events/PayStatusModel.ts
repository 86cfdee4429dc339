/** What the host reported of a payment: done, or failed or cancelled. */
export class PayStatusModel {
  constructor(readonly isPaid: boolean) {}
}
