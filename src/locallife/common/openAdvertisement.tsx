import type { VNode } from 'preact';
import { ask } from '@/common/ask';
import { type Id, isObject } from '@/models/json';
import { pages } from '@/pages';
import { openLink } from '@/platform/links';
import { pageStack } from '@/toolkit/pageStack';

export interface Advertisement {
  /** What a tap opens: 0 a link, 1 a product, 2 a store, 3 a promotion, 4 a flash sale. */
  ad_type?: number;
  link?: string;
  ad_link?: string;
  goods_id?: Id;
  seller_id?: Id;
  custom_id?: Id;
  sec_id?: Id | string;
}

interface Opening {
  /** True to load without showing the loading layer. */
  quiet?: boolean;
  /** What to open if the mall doesn't identify the seller. By default, the seller is assumed to be a nearby store. */
  ifSellerUnknown?: 'nearby' | 'nothing';
}

/** Opens the link or the page that an advertisement leads to. */
export function openAdvertisement(ad: Advertisement, opening?: Opening) {
  if (ad.ad_type === 0) openLink(ad.link ?? ad.ad_link ?? '');
  if (ad.ad_type === 1) openGoods(ad.goods_id, opening);
  if (ad.ad_type === 2) openStore(ad.seller_id, opening);
  if (ad.ad_type === 3) pageStack.push(<pages.ZhuanTiPage customId={String(ad.custom_id ?? '')} />);
  if (ad.ad_type === 4) pageStack.push(<pages.OLSeckillGoodsListPage secId={ad.sec_id} />);
}

/**
 * Opens a product's page. First asks the mall who sells the product, because the products of nearby stores have a
 * different page.
 */
export const openGoods = (id?: Id, { secId, ...opening }: Opening & { secId?: Id | string } = {}) =>
  openWhereSold({ id, type: 1 }, opening, {
    mall: () => (
      <pages.ZelvoGoodsDetailPage goodsId={id} secId={secId === undefined ? undefined : String(secId)} />
    ),
    nearby: () => <pages.GoodsDetailPage goodsId={id} secId={secId} />,
  });

const openStore = (id?: Id, opening?: Opening) =>
  openWhereSold({ id, type: 0 }, opening, {
    mall: () => <pages.MaterialGoodsShopPage id={String(id ?? '')} />,
    nearby: () => <pages.StoreDetailPage bid={id} />,
  });

/** The product or store that was tapped last. */
let wanted = '';

async function openWhereSold(
  thing: { id?: Id; type: 0 | 1 },
  { quiet, ifSellerUnknown = 'nearby' }: Opening = {},
  page: { mall: () => VNode; nearby: () => VNode },
) {
  const asking = pageStack.here;
  const advertised = String(Object.values(thing));
  wanted = advertised;
  const request = await ask('storeGoods/isfictitious', thing, { failure: null, quiet });
  const answer = request?.getData();
  // While the mall was responding, the shopper may have left this page or tapped something else. After a double tap,
  // the first response has already opened the product or store, so the second response is ignored.
  if (!isObject(answer) || wanted !== advertised || (asking && !asking.isOnTop)) return;
  if (answer.status === true) pageStack.push(page.mall());
  else if (answer.status === false || ifSellerUnknown === 'nearby') pageStack.push(page.nearby());
}
