/** Says which address the shopper has chosen for Buy Now. Both values are empty if that address has been deleted. */
export class OLGoodsDetailAddressChangeEvent {
  constructor(
    readonly addressId: string,
    readonly address: string,
  ) {}
}
