/** An application for a refund or return stands differently on the server now. */
export class AfterSaleRefreshEvent {}
