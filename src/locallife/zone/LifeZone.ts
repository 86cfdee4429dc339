import { ask, askFor, askForList, silently } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { lastLocation, locateShopper } from '@/core/shopperLocation';
import type { Id } from '@/models/json';
import { Loaded } from '@/toolkit/Loaded';
import { BusinessShopListRequest } from '../api/storeRequests';
import { BusinessCatListModel } from '../models/BusinessCatListModel';
import { BusinessListModel } from '../models/BusinessListModel';
import { BusinessRankingListModel } from '../models/BusinessRankingListModel';

function here() {
  const { latitude: lat = 0, longitude: lng = 0 } = lastLocation() ?? {};
  return { lng, lat };
}

/** The stores of a district: the nearest one, until the shopper picks another. */
export class LifeZone {
  /** The place of the chosen category. */
  category = 0;
  private picked?: BusinessListModel;
  /** What the listed stores were asked for; their further pages belong to it, whatever is chosen meanwhile. */
  private listed: { bid?: Id | ''; cid?: Id } = {};

  readonly place = new Loaded(async () => {
    const place = await locateShopper();
    return place?.latitude === undefined ? undefined : place;
  });
  readonly nearest = new Loaded(() => askFor(BusinessListModel, 'business/info', here(), silently));
  readonly districts = new Loaded(() =>
    askForList(BusinessListModel, 'business/list', { ...here(), page: 1, size: 20, keywords: '' }, silently),
  );
  /** Advertisements, and the stores that are praised most. */
  readonly ranking = new Loaded(() =>
    askFor(BusinessRankingListModel, 'business/ranking/list', {}, silently),
  );
  readonly categories = new Loaded(() => askForList(BusinessCatListModel, 'business/cat/list', {}, silently));
  /** How many of the shopper's vouchers wait to be used. */
  readonly vouchers = new Loaded(async () => {
    const count = (await ask('business/user/nowrite', {}, silently))?.getData();
    return typeof count === 'number' ? count : undefined;
  });
  readonly stores = mallList(() => new BusinessShopListRequest({ ...here(), ...this.listed }), {
    id: ({ user_id }) => user_id,
    failure: null,
  });

  get district() {
    return this.picked ?? this.nearest.value;
  }

  /** Asks the phone where the shopper is, and loads what is there. */
  async locate() {
    await this.place.reload();
    if (this.place.state !== 'there') return;
    this.districts.reload();
    await this.load(this.nearest.reload());
  }

  pick(district: BusinessListModel) {
    this.picked = district;
    this.category = 0;
    return this.load();
  }

  private async load(district?: Promise<void>) {
    this.ranking.reload();
    this.vouchers.reload();
    await Promise.all([district, this.categories.reload()]);
    this.choose(this.category);
  }

  /** @param fromFirst The shopper has tapped it, and wants to see its stores. */
  choose(index: number, fromFirst = false) {
    const category = this.categories.value?.[index];
    if (!category) return;
    this.category = index;
    const { bid = '' } = this.district ?? {};
    const { cid } = category;
    const otherKind = bid !== this.listed.bid || cid !== this.listed.cid;
    this.listed = { bid, cid };
    this.stores.reload({ otherKind, fromFirst });
  }
}
