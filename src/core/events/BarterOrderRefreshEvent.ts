/** The shopper has gone on with an exchange on its own page; the list of exchanges loads again. */
export class BarterOrderRefreshEvent {}
