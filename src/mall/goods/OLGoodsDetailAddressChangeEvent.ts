/** Fired when the delivery address for Buy Now has changed. Both parameters are empty if the address was deleted. */
export class OLGoodsDetailAddressChangeEvent {
  constructor(
    readonly addressId: string,
    readonly address: string,
  ) {}
}
