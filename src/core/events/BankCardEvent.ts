/** The shopper has another bank card. */
export class BankCardEvent {}
