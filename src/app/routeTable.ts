import type { ComponentType } from 'preact';
import type { pages } from '@/pages';

type Pages = typeof pages;
type PropsOf<Name extends keyof Pages> = Pages[Name] extends ComponentType<infer Props> ? Props : never;

/** A page by its name in `pages.ts`, with what it is given. What else it needs it reads from the launch "params". */
type Start = { [Name in keyof Pages]: { page: Name; props?: PropsOf<Name> } }[keyof Pages] & {
  /** The native app's screen shows behind the page. */
  seeThrough?: boolean;
};

/**
 * The names by which the host opens the module on a page. The build reads them too: the code of the page that
 * is asked for is fetched before the module runs.
 */
export const routeTable: Record<string, Start> = {
  privacy: { page: 'ZelvoPrivacyRightsPage', props: { isOnlyView: false } },
  history: { page: 'ZelvoGoodsBrowseHistoryPage' },
  cart: { page: 'ZelvoShoppingCartPage' },
  submit_order: { page: 'ZelvoSubmitOrderPage' },
  order_list: { page: 'ZelvoMyOrderListPage' },
  order_detail: { page: 'ZelvoOrderDetailPage' },
  PhysicalExchangePage: { page: 'PhysicalExchangePage', props: { type: 0 } },
  PhysicalExchangeLeaderboardPage: { page: 'PhysicalExchangeLeaderboardPage', props: { type: 0 } },
  SearchPage: { page: 'SearchPage' },
  SalesRankingPage: { page: 'SalesRankingPage' },
  main: { page: 'MyEnterPage' },
  '/main': { page: 'MyEnterPage' },
  InitiateExchangePage: { page: 'InitiateExchangePage' },
  my_team: { page: 'ZelvoMyTeamPage' },
  MyBarterOrderPage: { page: 'MyBarterOrderPage' },
  MyNeedsPage: { page: 'MyNeedsPage' },
  OrderDetailsPage: { page: 'OrderDetailsPage' },
  brand_street: { page: 'ZelvoBrandStreetDetailPage' },
  feed_back: { page: 'ZelvoFeedbackPage' },
  topic_detail: { page: 'ZelvoTopicDetailPage' },
  user_center: { page: 'ZelvoUserCenterPage' },
  certificationInformation: { page: 'ZupoCertificationInformationPage' },
  MyCollectionPage: { page: 'MyCollectionPage' },
  HelpCenterPage: { page: 'HelpCenterPage' },
  SettingsPage: { page: 'SettingsPage' },
  ShippingAddressPage: { page: 'ShippingAddressPage' },
  AddShippingAddressPage: { page: 'AddShippingAddressPage' },
  VipCenterPage: { page: 'VipCenterPage' },
  value_card: { page: 'ZelvoMyValueCardListPage' },
  gift_card: { page: 'GiftCardReceivePage' },
  gift_card_goods_list: { page: 'GiftCardGoodsListPage' },
  notification: { page: 'NotificationSummaryListPage' },
  new_gift: { page: 'ZelvoNewGiftPage' },
  video_detail: { page: 'ZelvoVideoDetailPage' },
  value_card_bind: { page: 'ZelvoMyValueCardBinddingNewPage' },
  gift_card_order_list: { page: 'GiftCardMyPickUpOrderListPage' },
  home_ad_pop: { page: 'ZelvoHomeAdPopPage', seeThrough: true },
  bonus: { page: 'ZelvoBonusListPage' },
  account_balance: { page: 'ZelvoAccountBalancePage' },
  user_account_deposit: { page: 'ZelvoRechargePage' },
  user_account_withdraw: { page: 'ZelvoWithdrawPage' },
  my_integral: { page: 'ZelvoPointsDetailsPage' },
  my_purse: { page: 'ZelvoMypursePage' },
  menyou: { page: 'ZelvoCouponCenterPages' },
};
