/** An invoice was applied for: the order may not have another one. */
export class OrderInvoicedEvent {
  constructor(readonly orderId: string) {}
}
