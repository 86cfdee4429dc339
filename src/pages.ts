import { lazyViews } from './toolkit/lazyView';

/**
 * Every page that another room may open. Each is fetched when it is first opened, so that a start loads the
 * code of one page alone: `pageStack.push(<pages.ZelvoPrivacyRightsPage isOnlyView />)`.
 */
export const pages = lazyViews({
  UnKnowRoutePage: () => import('./app/UnKnowRoutePage'),
  ZelvoPrivacyRightsPage: () => import('./common/ZelvoPrivacyRightsPage'),
  ZelvoImageGalleryPage: () => import('./common/ZelvoImageGalleryPage'),

  // mall
  ZelvoGoodsBrowseHistoryPage: () => import('./mall/history/ZelvoGoodsBrowseHistoryPage'),
  /** Goods of the mall. */
  ZelvoGoodsDetailPage: () => import('./mall/goods/ZelvoGoodsDetailPage'),
  /** The address book. With `isSelect` it closes with the chosen `UserAddressModel`. */
  AddressManagerPage: () => import('./mall/addresses/AddressManagerPage'),
  InvoiceOrderListPage: () => import('./mall/invoices/InvoiceOrderListPage'),
  ZelvoShoppingCartPage: () => import('./mall/cart/ZelvoShoppingCartPage'),
  /** Confirms an order. */
  MaterialGoodsOrderCreatePage: () => import('./mall/checkout/MaterialGoodsOrderCreatePage'),
  /** What older apps open instead: nothing can be ordered there. */
  ZelvoSubmitOrderPage: () => import('./mall/checkout/ZelvoSubmitOrderPage'),
  ZelvoMyOrderListPage: () => import('./mall/orders/ZelvoMyOrderListPage'),
  /** An order of the mall. */
  ZelvoOrderDetailPage: () => import('./mall/orders/ZelvoOrderDetailPage'),
  AfterSaleTypePage: () => import('./mall/aftersale/AfterSaleTypePage'),
  AfterSaleApplyPage: () => import('./mall/aftersale/AfterSaleApplyPage'),

  // mall: finding things
  ZelvoHomeAdPopPage: () => import('./mall/home/ZelvoHomeAdPopPage'),
  ZelvoCategoryPage: () => import('./mall/category/ZelvoCategoryPage'),
  /** The goods of a category; "0": all goods, with the keyword search. */
  CategoryListPage: () => import('./mall/category/CategoryListPage'),
  /** A store of the mall. */
  MaterialGoodsShopPage: () => import('./mall/store/MaterialGoodsShopPage'),
  /** A promotion with goods of its own. */
  ZhuanTiPage: () => import('./mall/topic/ZhuanTiPage'),
  /** A topic with goods by type. */
  ZelvoTopicDetailPage: () => import('./mall/topic/ZelvoTopicDetailPage'),
  ZelvoBrandStreetDetailPage: () => import('./mall/brand/ZelvoBrandStreetDetailPage'),
  ZelvoVideoDetailPage: () => import('./mall/video/ZelvoVideoDetailPage'),
  NotificationSummaryListPage: () => import('./mall/notice/NotificationSummaryListPage'),
  ZelvoNewGiftPage: () => import('./mall/gift/ZelvoNewGiftPage'),

  // member
  /** Closes without a result: callers look at the token. */
  LoginPage: () => import('./member/login/LoginPage'),
  SetUpPawPage: () => import('./member/safety/SetUpPawPage'),
  AccountSafePage: () => import('./member/safety/AccountSafePage'),
  BindPhoneNumPage: () => import('./member/safety/BindPhoneNumPage'),
  AboutPage: () => import('./member/help/AboutPage'),
  /** A suggestion with a topic and an address for the answer. */
  ZelvoFeedbackPage: () => import('./member/feedback/ZelvoFeedbackPage'),
  /** A suggestion alone. */
  FeedBackPage: () => import('./member/feedback/FeedBackPage'),
  /** The last tab of the nearby-stores frame. */
  ZelvoMinePage: () => import('./member/centre/ZelvoMinePage'),
  /** The profile, and logging out. */
  ZelvoUserCenterPage: () => import('./member/centre/ZelvoUserCenterPage'),
  ZelvoMypursePage: () => import('./member/wallet/ZelvoMypursePage'),
  /** The balance. */
  ZelvoAccountBalancePage: () => import('./member/wallet/ZelvoAccountBalancePage'),
  ZelvoRechargePage: () => import('./member/wallet/ZelvoRechargePage'),
  ZelvoWithdrawPage: () => import('./member/wallet/ZelvoWithdrawPage'),
  ZelvoPointsDetailsPage: () => import('./member/wallet/ZelvoPointsDetailsPage'),
  /** Proves who the shopper is, before money is paid out. */
  ZelvoVerifiedPages: () => import('./member/verification/ZelvoVerifiedPages'),
  /** How far the review of that proof is. */
  ZelvoReviewVerifiedPages: () => import('./member/verification/ZelvoReviewVerifiedPages'),
  ZelvoMyValueCardListPage: () => import('./member/cards/ZelvoMyValueCardListPage'),
  /** Closes with true when a card was bound. */
  ZelvoMyValueCardBinddingNewPage: () => import('./member/cards/ZelvoMyValueCardBinddingNewPage'),
  GiftCardReceivePage: () => import('./member/cards/GiftCardReceivePage'),
  GiftCardGoodsListPage: () => import('./member/cards/GiftCardGoodsListPage'),
  GiftCardMyPickUpOrderListPage: () => import('./member/cards/GiftCardMyPickUpOrderListPage'),
  /** The voucher to show at the store; the caller reloads when it closes. */
  DiscountCardQRCodePage: () => import('./locallife/voucher/DiscountCardQRCodePage'),
  ZelvoBonusListPage: () => import('./member/coupons/ZelvoBonusListPage'),
  ZelvoCouponCenterPages: () => import('./member/coupons/ZelvoCouponCenterPages'),
  MyInvitePage: () => import('./member/invitation/MyInvitePage'),
  ZelvoMyTeamPage: () => import('./member/team/ZelvoMyTeamPage'),

  // nearby stores
  MyEnterPage: () => import('./locallife/frame/MyEnterPage'),
  LifeZonePage: () => import('./locallife/zone/LifeZonePage'),
  OLMallHomePage: () => import('./locallife/mall/OLMallHomePage'),
  MyClassTime: () => import('./locallife/home/MyClassTime'),
  /** The balance in the edition for nearby stores. */
  MyAccountPage: () => import('./locallife/wallet/MyAccountPage'),
  BringInTheAmountPage: () => import('./locallife/wallet/BringInTheAmountPage'),
  OLSeckillGoodsListPage: () => import('./locallife/mall/OLSeckillGoodsListPage'),
  /** A store nearby. */
  StoreDetailPage: () => import('./locallife/store/StoreDetailPage'),
  /** Paying a bill; opened with the answer of "user/store/code" and the text that was scanned. */
  Pay: () => import('./locallife/store/Pay'),
  StoreService: () => import('./locallife/merchant/StoreService'),
  /** A voucher that a store nearby sells. */
  GoodsDetailPage: () => import('./locallife/voucher/GoodsDetailPage'),
  /** The shopper's vouchers. The tab shown first: 0 to 5. */
  MyCardList: () => import('./locallife/voucher/MyCardList'),
  PublishComment: () => import('./locallife/voucher/PublishComment'),

  // barter
  PhysicalExchangePage: () => import('./barter/exchange/PhysicalExchangePage'),
  PhysicalExchangeLeaderboardPage: () => import('./barter/exchange/PhysicalExchangeLeaderboardPage'),
  SalesRankingPage: () => import('./barter/exchange/SalesRankingPage'),
  /** What is wanted comes from the launch "params". */
  InitiateExchangePage: () => import('./barter/exchange/InitiateExchangePage'),
  /** Finds goods for exchange. */
  SearchPage: () => import('./barter/exchange/SearchPage'),
  MyBarterOrderPage: () => import('./barter/orders/MyBarterOrderPage'),
  /** An exchange. */
  OrderDetailsPage: () => import('./barter/orders/OrderDetailsPage'),
  MyNeedsPage: () => import('./barter/needs/MyNeedsPage'),
  VipCenterPage: () => import('./barter/member/VipCenterPage'),
  /** A page of the value-tree server (`isUrl`), or an HTML document. */
  WebViewPage: () => import('./barter/member/WebViewPage'),
  /** The proof that the exchange asks for. */
  ZupoCertificationInformationPage: () => import('./barter/member/ZupoCertificationInformationPage'),
  MyCollectionPage: () => import('./barter/member/MyCollectionPage'),
  HelpCenterPage: () => import('./barter/member/HelpCenterPage'),
  /** Headings that lead nowhere. */
  SettingsPage: () => import('./barter/member/SettingsPage'),
  /** The addresses as the exchange knows them: new ones are added in the app. */
  ShippingAddressPage: () => import('./barter/member/ShippingAddressPage'),
  AddShippingAddressPage: () => import('./barter/member/AddShippingAddressPage'),
});
