/** The shopper's address book on the server holds something else now. */
export class AddressRefreshEvent {}
