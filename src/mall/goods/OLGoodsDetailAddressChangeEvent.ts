/** The shopper has chosen where goods bought at once are sent. Both are empty when the choice is void. */
export class OLGoodsDetailAddressChangeEvent {
  constructor(
    readonly addressId: string,
    readonly address: string,
  ) {}
}
