/** The app has reported the end of a payment. `isPaid` is false if it has failed or was cancelled. */
export class PayStatusModel {
  constructor(readonly isPaid: boolean) {}
}
