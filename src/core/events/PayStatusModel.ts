/**
 * Fired when the app has reported the result of a payment. `isPaid` is false if the payment failed or was cancelled.
 */
export class PayStatusModel {
  constructor(readonly isPaid: boolean) {}
}
