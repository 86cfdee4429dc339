/** The number of a cart line has changed on the server. */
export class CartRefreshEvent {}
