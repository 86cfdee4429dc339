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

/** The data of the nearby-stores tab. Until the shopper picks a district, the nearest one is used. */
export class LifeZone {
  /** The index of the selected category. */
  category = 0;
  private picked?: BusinessListModel;
  /**
   * The district and category of the stores in the list. The next pages of the list must use the same values, even if
   * the shopper has picked another district in the meantime.
   */
  private listed: { bid?: Id | ''; cid?: Id } = {};

  readonly place = new Loaded(async () => {
    const place = await locateShopper();
    return place?.latitude === undefined ? undefined : place;
  });
  readonly nearest = new Loaded(() => askFor(BusinessListModel, 'business/info', here(), silently));
  readonly districts = new Loaded(() =>
    askForList(BusinessListModel, 'business/list', { ...here(), page: 1, size: 20, keywords: '' }, silently),
  );
  /** The slides of the carousel, and the best-rated stores. */
  readonly ranking = new Loaded(() =>
    askFor(BusinessRankingListModel, 'business/ranking/list', {}, silently),
  );
  readonly categories = new Loaded(() => askForList(BusinessCatListModel, 'business/cat/list', {}, silently));
  /** The number of the shopper's unused vouchers. */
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

  /** Determines the phone's location, and loads the tab's data for that location. */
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

  /** @param fromFirst Whether to scroll the list back to its first store, for example after a tap on a category. */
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
