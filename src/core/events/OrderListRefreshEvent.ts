/** Orders have changed; every order list loads again. */
export class OrderListRefreshEvent {}
