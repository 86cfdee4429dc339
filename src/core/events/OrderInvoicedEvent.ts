/** An invoice was applied for; the order can't have another one. */
export class OrderInvoicedEvent {
  constructor(readonly orderId: string) {}
}
