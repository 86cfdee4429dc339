/** The shopper would like to receive goods of other categories than before, or that may be so. */
export class BarterNeedsEvent {}
