/** The shopper has chosen where goods bought at once are sent. */
export class OLGoodsDetailAddressChangeEvent {
  constructor(
    readonly addressId: string,
    readonly address: string,
  ) {}
}
