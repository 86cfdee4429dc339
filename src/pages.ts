import type { ComponentType } from 'preact';
import type { Id } from './models/json';
import { lazyView } from './toolkit/lazyView';

/** A page of a room that isn't built yet: its place is taken by the page for unknown routes. */
const later = <P>() =>
  lazyView<P>(() => import('./app/UnKnowRoutePage').then((m) => m.UnKnowRoutePage as ComponentType<P>));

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
  MaterialGoodsShopPage: later<{ id: string }>(),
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

  // member
  LoginPage: later<object>(),
  SetUpPawPage: later<{ type: 'login' | 'pay' }>(),

  // nearby stores
  GoodsDetailPage: later<{ id: Id }>(),
  PublishComment: later<{ goodsId?: Id; orderId?: Id }>(),
};
