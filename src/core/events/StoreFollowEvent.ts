/** The shopper follows a store now, or no longer. */
export class StoreFollowEvent {
  constructor(
    readonly storeId: string,
    readonly isFollowed: boolean,
  ) {}
}
