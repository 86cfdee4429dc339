/** Fired when the delivery address for Buy Now has changed. Both values are empty if the address has been deleted. */
export class OLGoodsDetailAddressChangeEvent {
  constructor(
    readonly addressId: string,
    readonly address: string,
  ) {}
}
