/** The shopper's invoice headers on the server are others now. */
export class InvoiceRefreshEvent {}
