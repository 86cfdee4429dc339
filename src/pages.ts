import { lazyViews } from './toolkit/lazyView';

/**
 * All pages that can be opened by the app or by other rooms, for example with
 * `pageStack.push(<pages.ZelvoPrivacyRightsPage isOnlyView />)`. The code of a page is loaded when the page is first
 * opened, so a start loads the code of only one page.
 */
export const pages = lazyViews({
  UnKnowRoutePage: () => import('./app/UnKnowRoutePage'),
  ZelvoPrivacyRightsPage: () => import('./common/ZelvoPrivacyRightsPage'),
  ZelvoImageGalleryPage: () => import('./common/ZelvoImageGalleryPage'),

  // online mall
  ZelvoGoodsBrowseHistoryPage: () => import('./mall/history/ZelvoGoodsBrowseHistoryPage'),
  /** Shows a product in the online mall. */
  ZelvoGoodsDetailPage: () => import('./mall/goods/ZelvoGoodsDetailPage'),
  /**
   * The shopper's address book. With `isSelect`, the page closes when the shopper chooses an address, and returns its
   * `UserAddressModel`.
   */
  AddressManagerPage: () => import('./mall/addresses/AddressManagerPage'),
  InvoiceOrderListPage: () => import('./mall/invoices/InvoiceOrderListPage'),
  ZelvoShoppingCartPage: () => import('./mall/cart/ZelvoShoppingCartPage'),
  /** The checkout, where the shopper confirms and pays for an order. */
  MaterialGoodsOrderCreatePage: () => import('./mall/checkout/MaterialGoodsOrderCreatePage'),
  /** The old checkout, which only older versions of the app open. It is empty, and its submit button shows an error. */
  ZelvoSubmitOrderPage: () => import('./mall/checkout/ZelvoSubmitOrderPage'),
  ZelvoMyOrderListPage: () => import('./mall/orders/ZelvoMyOrderListPage'),
  /** Shows the details of an order in the online mall. */
  ZelvoOrderDetailPage: () => import('./mall/orders/ZelvoOrderDetailPage'),
  AfterSaleTypePage: () => import('./mall/aftersale/AfterSaleTypePage'),
  AfterSaleApplyPage: () => import('./mall/aftersale/AfterSaleApplyPage'),
  ZelvoHomeAdPopPage: () => import('./mall/home/ZelvoHomeAdPopPage'),
  ZelvoCategoryPage: () => import('./mall/category/ZelvoCategoryPage'),
  /** Lists the products in a category and has a search field. Category "0" contains all products. */
  CategoryListPage: () => import('./mall/category/CategoryListPage'),
  /** Shows a store in the online mall, with its products. */
  MaterialGoodsShopPage: () => import('./mall/store/MaterialGoodsShopPage'),
  /** Shows a promotion that an advertisement links to, with its products. */
  ZhuanTiPage: () => import('./mall/topic/ZhuanTiPage'),
  /** Shows a collection of products for one topic, such as a new season. The shopper can filter them by type. */
  ZelvoTopicDetailPage: () => import('./mall/topic/ZelvoTopicDetailPage'),
  ZelvoBrandStreetDetailPage: () => import('./mall/brand/ZelvoBrandStreetDetailPage'),
  ZelvoVideoDetailPage: () => import('./mall/video/ZelvoVideoDetailPage'),
  NotificationSummaryListPage: () => import('./mall/notice/NotificationSummaryListPage'),
  ZelvoNewGiftPage: () => import('./mall/gift/ZelvoNewGiftPage'),

  // member
  /** The login page. It returns no result, so callers check afterwards whether there is a login token. */
  LoginPage: () => import('./member/login/LoginPage'),
  SetUpPawPage: () => import('./member/safety/SetUpPawPage'),
  AccountSafePage: () => import('./member/safety/AccountSafePage'),
  BindPhoneNumPage: () => import('./member/safety/BindPhoneNumPage'),
  AboutPage: () => import('./member/help/AboutPage'),
  /** The long feedback form, with a topic and contact details. */
  ZelvoFeedbackPage: () => import('./member/feedback/ZelvoFeedbackPage'),
  /** The short feedback form, which has only a text field. */
  FeedBackPage: () => import('./member/feedback/FeedBackPage'),
  /** The account page, which is the last tab in the edition for nearby stores. */
  ZelvoMinePage: () => import('./member/centre/ZelvoMinePage'),
  /** The shopper's profile, with the sign-out button. */
  ZelvoUserCenterPage: () => import('./member/centre/ZelvoUserCenterPage'),
  ZelvoMypursePage: () => import('./member/wallet/ZelvoMypursePage'),
  /** Shows the shopper's balance. The edition for nearby stores has its own page for this, `MyAccountPage`. */
  ZelvoAccountBalancePage: () => import('./member/wallet/ZelvoAccountBalancePage'),
  ZelvoRechargePage: () => import('./member/wallet/ZelvoRechargePage'),
  ZelvoWithdrawPage: () => import('./member/wallet/ZelvoWithdrawPage'),
  ZelvoPointsDetailsPage: () => import('./member/wallet/ZelvoPointsDetailsPage'),
  /** The form for the identity check. Shoppers must pass this check before they can withdraw money. */
  ZelvoVerifiedPages: () => import('./member/verification/ZelvoVerifiedPages'),
  /** Shows the current state of the shopper's identity check. */
  ZelvoReviewVerifiedPages: () => import('./member/verification/ZelvoReviewVerifiedPages'),
  ZelvoMyValueCardListPage: () => import('./member/cards/ZelvoMyValueCardListPage'),
  /** The form for adding prepaid cards to the account. It returns whether a card has been added. */
  ZelvoMyValueCardBinddingNewPage: () => import('./member/cards/ZelvoMyValueCardBinddingNewPage'),
  GiftCardReceivePage: () => import('./member/cards/GiftCardReceivePage'),
  GiftCardGoodsListPage: () => import('./member/cards/GiftCardGoodsListPage'),
  GiftCardMyPickUpOrderListPage: () => import('./member/cards/GiftCardMyPickUpOrderListPage'),
  /**
   * Shows a voucher's QR code, which the store scans. When this page closes, the caller should reload the voucher,
   * because the store might have redeemed it.
   */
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
  /** Shows the shopper's balance and its history, in the edition for nearby stores. */
  MyAccountPage: () => import('./locallife/wallet/MyAccountPage'),
  BringInTheAmountPage: () => import('./locallife/wallet/BringInTheAmountPage'),
  OLSeckillGoodsListPage: () => import('./locallife/mall/OLSeckillGoodsListPage'),
  /** Shows a nearby store, with its vouchers and reviews. */
  StoreDetailPage: () => import('./locallife/store/StoreDetailPage'),
  /**
   * The page for paying a bill at a store. `strkey` is the text of the scanned payment code, and `model` is the mall's
   * response to "user/store/code".
   */
  Pay: () => import('./locallife/store/Pay'),
  StoreService: () => import('./locallife/merchant/StoreService'),
  /** Shows a voucher that a nearby store sells. */
  GoodsDetailPage: () => import('./locallife/voucher/GoodsDetailPage'),
  /** Lists the shopper's vouchers. `type` is the index of the tab that is shown first, from 0 to 5. */
  MyCardList: () => import('./locallife/voucher/MyCardList'),
  PublishComment: () => import('./locallife/voucher/PublishComment'),

  // barter
  PhysicalExchangePage: () => import('./barter/exchange/PhysicalExchangePage'),
  PhysicalExchangeLeaderboardPage: () => import('./barter/exchange/PhysicalExchangeLeaderboardPage'),
  SalesRankingPage: () => import('./barter/exchange/SalesRankingPage'),
  /**
   * The form where the shopper offers something in exchange for a product. The launch object's "params" describe the
   * product that the shopper wants.
   */
  InitiateExchangePage: () => import('./barter/exchange/InitiateExchangePage'),
  /** Searches the products that are offered for exchange. */
  SearchPage: () => import('./barter/exchange/SearchPage'),
  MyBarterOrderPage: () => import('./barter/orders/MyBarterOrderPage'),
  /** Shows the details of an exchange. */
  OrderDetailsPage: () => import('./barter/orders/OrderDetailsPage'),
  MyNeedsPage: () => import('./barter/needs/MyNeedsPage'),
  VipCenterPage: () => import('./barter/member/VipCenterPage'),
  /** Shows the web page at the URL in `content`. If `isUrl` is false, `content` is an HTML document instead. */
  WebViewPage: () => import('./barter/member/WebViewPage'),
  /** The form for the identity check in the barter edition. */
  ZupoCertificationInformationPage: () => import('./barter/member/ZupoCertificationInformationPage'),
  MyCollectionPage: () => import('./barter/member/MyCollectionPage'),
  HelpCenterPage: () => import('./barter/member/HelpCenterPage'),
  /** Lists the account settings. Tapping a setting does nothing, because settings are changed in the app. */
  SettingsPage: () => import('./barter/member/SettingsPage'),
  /** Lists the shopper's addresses, in the barter edition. New addresses are added on one of the app's own pages. */
  ShippingAddressPage: () => import('./barter/member/ShippingAddressPage'),
  /** An address form, in the barter edition. Its save button does nothing yet. */
  AddShippingAddressPage: () => import('./barter/member/AddShippingAddressPage'),
});
