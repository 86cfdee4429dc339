import { anyText, id, int, keys, list, readOnly, strictRecord, text } from '@/models/record';

/** A slide in the carousel above the nearby stores. */
class LifeZoneBanner extends strictRecord({
  ...keys(text, 'ad_code ad_link'),
  ad_type: int,
  ...keys(id, 'custom_id goods_id'),
  goods_name: text,
  seller_id: id,
  sec_id: readOnly(anyText),
  seller_name: text,
}) {}

export class RankedStore extends strictRecord({
  rz_shopName: text,
  sellershopinfo: strictRecord({ logo_thumb: text, ru_id: id, shop_title: text }),
  shop_id: id,
  sort_order: int,
  /** The store's id, as `StoreDetailPage` expects it. */
  user_id: id,
}) {}

/** The best-rated stores, and the slides of the carousel above them. */
export class BusinessRankingListModel extends strictRecord({
  data: list(RankedStore),
  banner: list(LifeZoneBanner),
}) {}
