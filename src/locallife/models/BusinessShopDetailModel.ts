import { id, int, keys, strictRecord, text } from '@/models/record';

/** The details at the top of a store's page. */
export class BusinessShopDetailModel extends strictRecord({
  cellect: strictRecord({
    /** 1 if the user follows the store. */
    ect: int,
    num: int,
  }),
  distance: text,
  fabulous: int,
  rz_shopName: text,
  sellershopinfo: strictRecord({
    browse: int,
    ...keys(text, 'end_time lat lng logo_thumb'),
    ru_id: id,
    ...keys(text, 'shop_address start_time street_thumb phone'),
  }),
  ...keys(id, 'shop_id user_id'),
}) {
  get isFollowed() {
    return this.cellect?.ect === 1;
  }
}
