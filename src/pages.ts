import { lazyViews } from './toolkit/lazyView';

/**
 * All pages that the app or another room may open: `pageStack.push(<pages.ZelvoPrivacyRightsPage isOnlyView />)`. The
 * code of a page is loaded when it is first opened, so that a start loads the code of only one page.
 */
export const pages = lazyViews({
  UnKnowRoutePage: () => import('./app/UnKnowRoutePage'),
  ZelvoPrivacyRightsPage: () => import('./common/ZelvoPrivacyRightsPage'),
  ZelvoImageGalleryPage: () => import('./common/ZelvoImageGalleryPage'),

  // mall
  ZelvoGoodsBrowseHistoryPage: () => import('./mall/history/ZelvoGoodsBrowseHistoryPage'),
  /** A product of the mall. */
  ZelvoGoodsDetailPage: () => import('./mall/goods/ZelvoGoodsDetailPage'),
  /** The address book. With `isSelect` it closes with the chosen `UserAddressModel`. */
  AddressManagerPage: () => import('./mall/addresses/AddressManagerPage'),
  InvoiceOrderListPage: () => import('./mall/invoices/InvoiceOrderListPage'),
  ZelvoShoppingCartPage: () => import('./mall/cart/ZelvoShoppingCartPage'),
  /** The checkout: the shopper confirms and pays an order. */
  MaterialGoodsOrderCreatePage: () => import('./mall/checkout/MaterialGoodsOrderCreatePage'),
  /** The page that older apps open instead of the checkout. Nothing can be ordered there. */
  ZelvoSubmitOrderPage: () => import('./mall/checkout/ZelvoSubmitOrderPage'),
  ZelvoMyOrderListPage: () => import('./mall/orders/ZelvoMyOrderListPage'),
  /** An order of the mall. */
  ZelvoOrderDetailPage: () => import('./mall/orders/ZelvoOrderDetailPage'),
  AfterSaleTypePage: () => import('./mall/aftersale/AfterSaleTypePage'),
  AfterSaleApplyPage: () => import('./mall/aftersale/AfterSaleApplyPage'),

  // mall: finding things
  ZelvoHomeAdPopPage: () => import('./mall/home/ZelvoHomeAdPopPage'),
  ZelvoCategoryPage: () => import('./mall/category/ZelvoCategoryPage'),
  /** The products of a category, with a search field. Category "0" contains all products. */
  CategoryListPage: () => import('./mall/category/CategoryListPage'),
  /** A store of the mall. */
  MaterialGoodsShopPage: () => import('./mall/store/MaterialGoodsShopPage'),
  /** A promotion with its own products. */
  ZhuanTiPage: () => import('./mall/topic/ZhuanTiPage'),
  /** A topic with its products, sorted by type. */
  ZelvoTopicDetailPage: () => import('./mall/topic/ZelvoTopicDetailPage'),
  ZelvoBrandStreetDetailPage: () => import('./mall/brand/ZelvoBrandStreetDetailPage'),
  ZelvoVideoDetailPage: () => import('./mall/video/ZelvoVideoDetailPage'),
  NotificationSummaryListPage: () => import('./mall/notice/NotificationSummaryListPage'),
  ZelvoNewGiftPage: () => import('./mall/gift/ZelvoNewGiftPage'),

  // member
  /** Closes without a result: afterwards, callers check whether there is a login token. */
  LoginPage: () => import('./member/login/LoginPage'),
  SetUpPawPage: () => import('./member/safety/SetUpPawPage'),
  AccountSafePage: () => import('./member/safety/AccountSafePage'),
  BindPhoneNumPage: () => import('./member/safety/BindPhoneNumPage'),
  AboutPage: () => import('./member/help/AboutPage'),
  /** A form for feedback, with a topic and contact details. */
  ZelvoFeedbackPage: () => import('./member/feedback/ZelvoFeedbackPage'),
  /** A form for feedback, with nothing but a text. */
  FeedBackPage: () => import('./member/feedback/FeedBackPage'),
  /** The shopper's own page: the last tab in the edition for nearby stores. */
  ZelvoMinePage: () => import('./member/centre/ZelvoMinePage'),
  /** The profile, with the button for signing out. */
  ZelvoUserCenterPage: () => import('./member/centre/ZelvoUserCenterPage'),
  ZelvoMypursePage: () => import('./member/wallet/ZelvoMypursePage'),
  /** The shopper's balance. */
  ZelvoAccountBalancePage: () => import('./member/wallet/ZelvoAccountBalancePage'),
  ZelvoRechargePage: () => import('./member/wallet/ZelvoRechargePage'),
  ZelvoWithdrawPage: () => import('./member/wallet/ZelvoWithdrawPage'),
  ZelvoPointsDetailsPage: () => import('./member/wallet/ZelvoPointsDetailsPage'),
  /** The identity check that a shopper has to pass before they can withdraw money. */
  ZelvoVerifiedPages: () => import('./member/verification/ZelvoVerifiedPages'),
  /** The state of that identity check. */
  ZelvoReviewVerifiedPages: () => import('./member/verification/ZelvoReviewVerifiedPages'),
  ZelvoMyValueCardListPage: () => import('./member/cards/ZelvoMyValueCardListPage'),
  /** Closes with true if a card was bound to the account. */
  ZelvoMyValueCardBinddingNewPage: () => import('./member/cards/ZelvoMyValueCardBinddingNewPage'),
  GiftCardReceivePage: () => import('./member/cards/GiftCardReceivePage'),
  GiftCardGoodsListPage: () => import('./member/cards/GiftCardGoodsListPage'),
  GiftCardMyPickUpOrderListPage: () => import('./member/cards/GiftCardMyPickUpOrderListPage'),
  /** A voucher, shown as a code for the store to scan. The caller should reload the voucher when this page closes. */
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
  /** The shopper's balance, in the edition for nearby stores. */
  MyAccountPage: () => import('./locallife/wallet/MyAccountPage'),
  BringInTheAmountPage: () => import('./locallife/wallet/BringInTheAmountPage'),
  OLSeckillGoodsListPage: () => import('./locallife/mall/OLSeckillGoodsListPage'),
  /** A nearby store. */
  StoreDetailPage: () => import('./locallife/store/StoreDetailPage'),
  /** Pays a bill at a store. Needs the text of the scanned code, and the answer of "user/store/code" to it. */
  Pay: () => import('./locallife/store/Pay'),
  StoreService: () => import('./locallife/merchant/StoreService'),
  /** A voucher that a nearby store sells. */
  GoodsDetailPage: () => import('./locallife/voucher/GoodsDetailPage'),
  /** The shopper's vouchers. `type` is the tab that is shown first, from 0 to 5. */
  MyCardList: () => import('./locallife/voucher/MyCardList'),
  PublishComment: () => import('./locallife/voucher/PublishComment'),

  // barter
  PhysicalExchangePage: () => import('./barter/exchange/PhysicalExchangePage'),
  PhysicalExchangeLeaderboardPage: () => import('./barter/exchange/PhysicalExchangeLeaderboardPage'),
  SalesRankingPage: () => import('./barter/exchange/SalesRankingPage'),
  /** Offers an exchange for a product. The product comes from the launch object's "params". */
  InitiateExchangePage: () => import('./barter/exchange/InitiateExchangePage'),
  /** Searches the products offered for exchange. */
  SearchPage: () => import('./barter/exchange/SearchPage'),
  MyBarterOrderPage: () => import('./barter/orders/MyBarterOrderPage'),
  /** One exchange, with its current state. */
  OrderDetailsPage: () => import('./barter/orders/OrderDetailsPage'),
  MyNeedsPage: () => import('./barter/needs/MyNeedsPage'),
  VipCenterPage: () => import('./barter/member/VipCenterPage'),
  /** Shows a page of the value-tree server, if `isUrl` is set, or else an HTML document. */
  WebViewPage: () => import('./barter/member/WebViewPage'),
  /** The identity check for the barter exchange. */
  ZupoCertificationInformationPage: () => import('./barter/member/ZupoCertificationInformationPage'),
  MyCollectionPage: () => import('./barter/member/MyCollectionPage'),
  HelpCenterPage: () => import('./barter/member/HelpCenterPage'),
  /** The headings of the settings. They open nothing: settings are changed in the app. */
  SettingsPage: () => import('./barter/member/SettingsPage'),
  /** The shopper's addresses, in the barter edition. New addresses are added in the app. */
  ShippingAddressPage: () => import('./barter/member/ShippingAddressPage'),
  AddShippingAddressPage: () => import('./barter/member/AddShippingAddressPage'),
});
