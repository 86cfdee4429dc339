import type { ComponentType } from 'preact';
import type { pages } from '@/pages';

type Pages = typeof pages;
type PropsOf<Name extends keyof Pages> = Pages[Name] extends ComponentType<infer Props> ? Props : never;

/**
 * The page that a route opens: its name in `pages.ts` and its fixed props. The page reads all other values from the
 * launch object's "params".
 */
type Start = { [Name in keyof Pages]: { page: Name; props?: PropsOf<Name> } }[keyof Pages] & {
  /** True if the app's screen is visible behind the page. */
  seeThrough?: boolean;
};

const table = {
  // the online mall
  home_ad_pop: { page: 'ZelvoHomeAdPopPage', seeThrough: true },
  new_gift: { page: 'ZelvoNewGiftPage' },
  notification: { page: 'NotificationSummaryListPage' },
  brand_street: { page: 'ZelvoBrandStreetDetailPage' },
  topic_detail: { page: 'ZelvoTopicDetailPage' },
  video_detail: { page: 'ZelvoVideoDetailPage' },
  history: { page: 'ZelvoGoodsBrowseHistoryPage' },
  cart: { page: 'ZelvoShoppingCartPage' },
  submit_order: { page: 'ZelvoSubmitOrderPage' },
  order_list: { page: 'ZelvoMyOrderListPage' },
  order_detail: { page: 'ZelvoOrderDetailPage' },
  privacy: { page: 'ZelvoPrivacyRightsPage', props: { isOnlyView: false } },

  // the shopper's account
  user_center: { page: 'ZelvoUserCenterPage' },
  feed_back: { page: 'ZelvoFeedbackPage' },
  my_purse: { page: 'ZelvoMypursePage' },
  account_balance: { page: 'ZelvoAccountBalancePage' },
  user_account_deposit: { page: 'ZelvoRechargePage' },
  user_account_withdraw: { page: 'ZelvoWithdrawPage' },
  my_integral: { page: 'ZelvoPointsDetailsPage' },
  value_card: { page: 'ZelvoMyValueCardListPage' },
  value_card_bind: { page: 'ZelvoMyValueCardBinddingNewPage' },
  gift_card: { page: 'GiftCardReceivePage' },
  gift_card_goods_list: { page: 'GiftCardGoodsListPage' },
  gift_card_order_list: { page: 'GiftCardMyPickUpOrderListPage' },
  bonus: { page: 'ZelvoBonusListPage' },
  menyou: { page: 'ZelvoCouponCenterPages' },
  my_team: { page: 'ZelvoMyTeamPage' },

  // nearby stores
  main: { page: 'MyEnterPage' },
  '/main': { page: 'MyEnterPage' },

  // barter
  PhysicalExchangePage: { page: 'PhysicalExchangePage', props: { type: 0 } },
  PhysicalExchangeLeaderboardPage: { page: 'PhysicalExchangeLeaderboardPage', props: { type: 0 } },
  SalesRankingPage: { page: 'SalesRankingPage' },
  SearchPage: { page: 'SearchPage' },
  InitiateExchangePage: { page: 'InitiateExchangePage' },
  MyBarterOrderPage: { page: 'MyBarterOrderPage' },
  OrderDetailsPage: { page: 'OrderDetailsPage' },
  MyNeedsPage: { page: 'MyNeedsPage' },
  VipCenterPage: { page: 'VipCenterPage' },
  certificationInformation: { page: 'ZupoCertificationInformationPage' },
  MyCollectionPage: { page: 'MyCollectionPage' },
  HelpCenterPage: { page: 'HelpCenterPage' },
  SettingsPage: { page: 'SettingsPage' },
  ShippingAddressPage: { page: 'ShippingAddressPage' },
  AddShippingAddressPage: { page: 'AddShippingAddressPage' },
} satisfies Record<string, Start>;

export type RouteName = keyof typeof table;

/**
 * The pages that the app can open, keyed by route name. The build also uses this table: it prerenders the pages, and
 * lets `index.html` preload the code of the opened page.
 */
export const routeTable: Record<string, Start> = table;
