import { lazyView } from './toolkit/lazyView';

/**
 * Every page that another room may open. Each is fetched when it is first opened, so that a start loads the
 * code of one page alone: `pageStack.push(<pages.ZelvoPrivacyRightsPage isOnlyView />)`.
 */
export const pages = {
  UnKnowRoutePage: lazyView(() => import('./app/UnKnowRoutePage').then((m) => m.UnKnowRoutePage)),
  ZelvoPrivacyRightsPage: lazyView(() =>
    import('./common/ZelvoPrivacyRightsPage').then((m) => m.ZelvoPrivacyRightsPage),
  ),
  ZelvoImageGalleryPage: lazyView(() =>
    import('./common/ZelvoImageGalleryPage').then((m) => m.ZelvoImageGalleryPage),
  ),

  // mall
  ZelvoGoodsBrowseHistoryPage: lazyView(() =>
    import('./mall/history/ZelvoGoodsBrowseHistoryPage').then((m) => m.ZelvoGoodsBrowseHistoryPage),
  ),
  ZelvoGoodsDetailPage: lazyView(() =>
    import('./mall/goods/ZelvoGoodsDetailPage').then((m) => m.ZelvoGoodsDetailPage),
  ),
  /** With `isSelect` it closes with the chosen `UserAddressModel`. */
  AddressManagerPage: lazyView(() =>
    import('./mall/addresses/AddressManagerPage').then((m) => m.AddressManagerPage),
  ),
  InvoiceOrderListPage: lazyView(() =>
    import('./mall/invoices/InvoiceOrderListPage').then((m) => m.InvoiceOrderListPage),
  ),
  ZelvoShoppingCartPage: lazyView(() =>
    import('./mall/cart/ZelvoShoppingCartPage').then((m) => m.ZelvoShoppingCartPage),
  ),
  MaterialGoodsOrderCreatePage: lazyView(() =>
    import('./mall/checkout/MaterialGoodsOrderCreatePage').then((m) => m.MaterialGoodsOrderCreatePage),
  ),
  ZelvoSubmitOrderPage: lazyView(() =>
    import('./mall/checkout/ZelvoSubmitOrderPage').then((m) => m.ZelvoSubmitOrderPage),
  ),
  ZelvoMyOrderListPage: lazyView(() =>
    import('./mall/orders/ZelvoMyOrderListPage').then((m) => m.ZelvoMyOrderListPage),
  ),
  ZelvoOrderDetailPage: lazyView(() =>
    import('./mall/orders/ZelvoOrderDetailPage').then((m) => m.ZelvoOrderDetailPage),
  ),
  AfterSaleTypePage: lazyView(() =>
    import('./mall/aftersale/AfterSaleTypePage').then((m) => m.AfterSaleTypePage),
  ),
  AfterSaleApplyPage: lazyView(() =>
    import('./mall/aftersale/AfterSaleApplyPage').then((m) => m.AfterSaleApplyPage),
  ),

  // mall: finding things
  ZelvoHomeAdPopPage: lazyView(() =>
    import('./mall/home/ZelvoHomeAdPopPage').then((m) => m.ZelvoHomeAdPopPage),
  ),
  ZelvoCategoryPage: lazyView(() =>
    import('./mall/category/ZelvoCategoryPage').then((m) => m.ZelvoCategoryPage),
  ),
  /** The goods of a category; "0": all goods, with the keyword search. */
  CategoryListPage: lazyView(() =>
    import('./mall/category/CategoryListPage').then((m) => m.CategoryListPage),
  ),
  MaterialGoodsShopPage: lazyView(() =>
    import('./mall/store/MaterialGoodsShopPage').then((m) => m.MaterialGoodsShopPage),
  ),
  ZhuanTiPage: lazyView(() => import('./mall/topic/ZhuanTiPage').then((m) => m.ZhuanTiPage)),
  ZelvoTopicDetailPage: lazyView(() =>
    import('./mall/topic/ZelvoTopicDetailPage').then((m) => m.ZelvoTopicDetailPage),
  ),
  ZelvoBrandStreetDetailPage: lazyView(() =>
    import('./mall/brand/ZelvoBrandStreetDetailPage').then((m) => m.ZelvoBrandStreetDetailPage),
  ),
  ZelvoVideoDetailPage: lazyView(() =>
    import('./mall/video/ZelvoVideoDetailPage').then((m) => m.ZelvoVideoDetailPage),
  ),
  NotificationSummaryListPage: lazyView(() =>
    import('./mall/notice/NotificationSummaryListPage').then((m) => m.NotificationSummaryListPage),
  ),
  ZelvoNewGiftPage: lazyView(() => import('./mall/gift/ZelvoNewGiftPage').then((m) => m.ZelvoNewGiftPage)),

  // member
  /** Closes without a result: callers look at the token. */
  LoginPage: lazyView(() => import('./member/login/LoginPage').then((m) => m.LoginPage)),
  SetUpPawPage: lazyView(() => import('./member/safety/SetUpPawPage').then((m) => m.SetUpPawPage)),
  AccountSafePage: lazyView(() => import('./member/safety/AccountSafePage').then((m) => m.AccountSafePage)),
  BindPhoneNumPage: lazyView(() =>
    import('./member/safety/BindPhoneNumPage').then((m) => m.BindPhoneNumPage),
  ),
  AboutPage: lazyView(() => import('./member/help/AboutPage').then((m) => m.AboutPage)),
  ZelvoFeedbackPage: lazyView(() =>
    import('./member/feedback/ZelvoFeedbackPage').then((m) => m.ZelvoFeedbackPage),
  ),
  FeedBackPage: lazyView(() => import('./member/feedback/FeedBackPage').then((m) => m.FeedBackPage)),
  /** The last tab of the nearby-stores frame. */
  ZelvoMinePage: lazyView(() => import('./member/centre/ZelvoMinePage').then((m) => m.ZelvoMinePage)),
  ZelvoUserCenterPage: lazyView(() =>
    import('./member/centre/ZelvoUserCenterPage').then((m) => m.ZelvoUserCenterPage),
  ),
  ZelvoMypursePage: lazyView(() =>
    import('./member/wallet/ZelvoMypursePage').then((m) => m.ZelvoMypursePage),
  ),
  ZelvoAccountBalancePage: lazyView(() =>
    import('./member/wallet/ZelvoAccountBalancePage').then((m) => m.ZelvoAccountBalancePage),
  ),
  ZelvoRechargePage: lazyView(() =>
    import('./member/wallet/ZelvoRechargePage').then((m) => m.ZelvoRechargePage),
  ),
  ZelvoWithdrawPage: lazyView(() =>
    import('./member/wallet/ZelvoWithdrawPage').then((m) => m.ZelvoWithdrawPage),
  ),
  ZelvoPointsDetailsPage: lazyView(() =>
    import('./member/wallet/ZelvoPointsDetailsPage').then((m) => m.ZelvoPointsDetailsPage),
  ),
  ZelvoVerifiedPages: lazyView(() =>
    import('./member/verification/ZelvoVerifiedPages').then((m) => m.ZelvoVerifiedPages),
  ),
  ZelvoReviewVerifiedPages: lazyView(() =>
    import('./member/verification/ZelvoReviewVerifiedPages').then((m) => m.ZelvoReviewVerifiedPages),
  ),
  ZelvoMyValueCardListPage: lazyView(() =>
    import('./member/cards/ZelvoMyValueCardListPage').then((m) => m.ZelvoMyValueCardListPage),
  ),
  /** Closes with true when a card was bound. */
  ZelvoMyValueCardBinddingNewPage: lazyView(() =>
    import('./member/cards/ZelvoMyValueCardBinddingNewPage').then((m) => m.ZelvoMyValueCardBinddingNewPage),
  ),
  GiftCardReceivePage: lazyView(() =>
    import('./member/cards/GiftCardReceivePage').then((m) => m.GiftCardReceivePage),
  ),
  GiftCardGoodsListPage: lazyView(() =>
    import('./member/cards/GiftCardGoodsListPage').then((m) => m.GiftCardGoodsListPage),
  ),
  GiftCardMyPickUpOrderListPage: lazyView(() =>
    import('./member/cards/GiftCardMyPickUpOrderListPage').then((m) => m.GiftCardMyPickUpOrderListPage),
  ),
  /** The voucher to show at the store; the caller reloads when it closes. */
  DiscountCardQRCodePage: lazyView(() =>
    import('./locallife/voucher/DiscountCardQRCodePage').then((m) => m.DiscountCardQRCodePage),
  ),
  ZelvoBonusListPage: lazyView(() =>
    import('./member/coupons/ZelvoBonusListPage').then((m) => m.ZelvoBonusListPage),
  ),
  ZelvoCouponCenterPages: lazyView(() =>
    import('./member/coupons/ZelvoCouponCenterPages').then((m) => m.ZelvoCouponCenterPages),
  ),
  MyInvitePage: lazyView(() => import('./member/invitation/MyInvitePage').then((m) => m.MyInvitePage)),
  ZelvoMyTeamPage: lazyView(() => import('./member/team/ZelvoMyTeamPage').then((m) => m.ZelvoMyTeamPage)),

  // nearby stores
  MyEnterPage: lazyView(() => import('./locallife/frame/MyEnterPage').then((m) => m.MyEnterPage)),
  LifeZonePage: lazyView(() => import('./locallife/zone/LifeZonePage').then((m) => m.LifeZonePage)),
  OLMallHomePage: lazyView(() => import('./locallife/mall/OLMallHomePage').then((m) => m.OLMallHomePage)),
  MyClassTime: lazyView(() => import('./locallife/home/MyClassTime').then((m) => m.MyClassTime)),
  MyAccountPage: lazyView(() => import('./locallife/wallet/MyAccountPage').then((m) => m.MyAccountPage)),
  BringInTheAmountPage: lazyView(() =>
    import('./locallife/wallet/BringInTheAmountPage').then((m) => m.BringInTheAmountPage),
  ),
  OLSeckillGoodsListPage: lazyView(() =>
    import('./locallife/mall/OLSeckillGoodsListPage').then((m) => m.OLSeckillGoodsListPage),
  ),
  StoreDetailPage: lazyView(() => import('./locallife/store/StoreDetailPage').then((m) => m.StoreDetailPage)),
  /** Paying a bill; opened with the answer of "user/store/code" and the text that was scanned. */
  Pay: lazyView(() => import('./locallife/store/Pay').then((m) => m.Pay)),
  StoreService: lazyView(() => import('./locallife/merchant/StoreService').then((m) => m.StoreService)),
  GoodsDetailPage: lazyView(() =>
    import('./locallife/voucher/GoodsDetailPage').then((m) => m.GoodsDetailPage),
  ),
  /** The tab shown first: 0 to 5. */
  MyCardList: lazyView(() => import('./locallife/voucher/MyCardList').then((m) => m.MyCardList)),
  PublishComment: lazyView(() => import('./locallife/voucher/PublishComment').then((m) => m.PublishComment)),

  // barter
  PhysicalExchangePage: lazyView(() =>
    import('./barter/exchange/PhysicalExchangePage').then((m) => m.PhysicalExchangePage),
  ),
  PhysicalExchangeLeaderboardPage: lazyView(() =>
    import('./barter/exchange/PhysicalExchangeLeaderboardPage').then(
      (m) => m.PhysicalExchangeLeaderboardPage,
    ),
  ),
  SalesRankingPage: lazyView(() =>
    import('./barter/exchange/SalesRankingPage').then((m) => m.SalesRankingPage),
  ),
  /** What is wanted comes from the launch "params". */
  InitiateExchangePage: lazyView(() =>
    import('./barter/exchange/InitiateExchangePage').then((m) => m.InitiateExchangePage),
  ),
  SearchPage: lazyView(() => import('./barter/exchange/SearchPage').then((m) => m.SearchPage)),
  MyBarterOrderPage: lazyView(() =>
    import('./barter/orders/MyBarterOrderPage').then((m) => m.MyBarterOrderPage),
  ),
  OrderDetailsPage: lazyView(() =>
    import('./barter/orders/OrderDetailsPage').then((m) => m.OrderDetailsPage),
  ),
  MyNeedsPage: lazyView(() => import('./barter/needs/MyNeedsPage').then((m) => m.MyNeedsPage)),
  VipCenterPage: lazyView(() => import('./barter/member/VipCenterPage').then((m) => m.VipCenterPage)),
  /** A page of the value-tree server (`isUrl`), or an HTML document. */
  WebViewPage: lazyView(() => import('./barter/member/WebViewPage').then((m) => m.WebViewPage)),
  ZupoCertificationInformationPage: lazyView(() =>
    import('./barter/member/ZupoCertificationInformationPage').then(
      (m) => m.ZupoCertificationInformationPage,
    ),
  ),
  MyCollectionPage: lazyView(() =>
    import('./barter/member/MyCollectionPage').then((m) => m.MyCollectionPage),
  ),
  HelpCenterPage: lazyView(() => import('./barter/member/HelpCenterPage').then((m) => m.HelpCenterPage)),
  SettingsPage: lazyView(() => import('./barter/member/SettingsPage').then((m) => m.SettingsPage)),
  ShippingAddressPage: lazyView(() =>
    import('./barter/member/ShippingAddressPage').then((m) => m.ShippingAddressPage),
  ),
  AddShippingAddressPage: lazyView(() =>
    import('./barter/member/AddShippingAddressPage').then((m) => m.AddShippingAddressPage),
  ),
};
