/** A message from one page to the others. */
export class ZelvoMainDataEvent {
  constructor(
    readonly eventType:
      | 'TAB_CHANGE'
      | 'EVENT_REFRESH_USER_ACCOUNT_PRICE'
      | 'HOME_PAGE_GOODS_REFRESH'
      | (string & {}),
    readonly eventValue?: string,
    readonly eventExtra?: string,
    readonly eventIndex = 0,
    readonly eventFlag = false,
  ) {}
}
