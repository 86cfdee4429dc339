import type { RouteName } from '@/app/routeTable';

interface RouteEntry {
  group: 'Mall' | 'Orders' | 'User and wallet' | 'Cards and coupons' | 'Barter';
  title: string;
  /** Parameters that the page reads from the launch object, with ids from the sample mall. */
  params?: Record<string, unknown>;
  /** Explains something on the page that looks like a bug, but isn't. */
  note?: string;
}

/** The pages with which the native app can open the module. */
export const routes: Record<Exclude<RouteName, '/main'>, RouteEntry> = {
  main: { group: 'Mall', title: 'Local-life frame' },
  cart: { group: 'Mall', title: 'Cart' },
  submit_order: {
    group: 'Mall',
    title: 'Older order page',
    params: { rec_id: '901,903', address_id: '51' },
    note: 'Shows no goods and always refuses: orders are placed from the cart',
  },
  history: { group: 'Mall', title: 'Browsing history' },
  brand_street: { group: 'Mall', title: 'Brand', params: { brand_id: '21' } },
  topic_detail: { group: 'Mall', title: 'Topic', params: { topic_id: '1' } },
  video_detail: { group: 'Mall', title: 'Video', params: { video_id: '1' } },
  notification: { group: 'Mall', title: 'Notifications' },
  new_gift: { group: 'Mall', title: 'New-user gift' },
  home_ad_pop: {
    group: 'Mall',
    title: 'Advertisement',
    params: {
      adsense: [{ adImage: 'HOME_AD_NEW_GIFT_IMG', adUrl: 'HOME_AD_NEW_GIFT_OPEN_TYPE' }],
    },
  },
  order_list: { group: 'Orders', title: 'Orders' },
  order_detail: { group: 'Orders', title: 'Order', note: 'Only a title: the list opens it with an order' },
  user_center: { group: 'User and wallet', title: 'Profile' },
  my_purse: { group: 'User and wallet', title: 'Purse' },
  account_balance: { group: 'User and wallet', title: 'Balance' },
  user_account_deposit: { group: 'User and wallet', title: 'Recharge' },
  user_account_withdraw: { group: 'User and wallet', title: 'Withdrawal' },
  my_integral: { group: 'User and wallet', title: 'Points' },
  my_team: { group: 'User and wallet', title: 'Team', params: { recruit_count: 12 } },
  feed_back: { group: 'User and wallet', title: 'Feedback' },
  privacy: { group: 'User and wallet', title: 'Privacy consent' },
  bonus: { group: 'Cards and coupons', title: 'My coupons' },
  menyou: { group: 'Cards and coupons', title: 'Coupon centre' },
  value_card: { group: 'Cards and coupons', title: 'Value cards' },
  value_card_bind: { group: 'Cards and coupons', title: 'Bind a value card' },
  gift_card: { group: 'Cards and coupons', title: 'Receive a gift card' },
  gift_card_goods_list: { group: 'Cards and coupons', title: 'Gift card goods', params: { card_no: '1' } },
  gift_card_order_list: { group: 'Cards and coupons', title: 'Gift card orders' },
  PhysicalExchangePage: { group: 'Barter', title: 'Exchange' },
  PhysicalExchangeLeaderboardPage: { group: 'Barter', title: 'Recommended goods' },
  SalesRankingPage: { group: 'Barter', title: 'Sales ranking' },
  SearchPage: { group: 'Barter', title: 'Search' },
  InitiateExchangePage: {
    group: 'Barter',
    title: 'Start an exchange',
    params: {
      goods_id: 5005,
      shield_price: '1680.00',
      title: '复古微单相机 九成新 送相机包和两块电池',
      goods_img: new URL('/mall/default/picture/goods/106.svg', location.origin).href,
    },
  },
  MyBarterOrderPage: { group: 'Barter', title: 'Barter orders' },
  OrderDetailsPage: {
    group: 'Barter',
    title: 'Barter order',
    note: 'Nothing: the list opens it with an order',
  },
  MyNeedsPage: { group: 'Barter', title: 'My needs' },
  MyCollectionPage: { group: 'Barter', title: 'Collection' },
  VipCenterPage: { group: 'Barter', title: 'VIP centre' },
  certificationInformation: { group: 'Barter', title: 'Certification' },
  ShippingAddressPage: { group: 'Barter', title: 'Shipping addresses' },
  AddShippingAddressPage: { group: 'Barter', title: 'New shipping address' },
  SettingsPage: { group: 'Barter', title: 'Settings', note: 'Its rows lead nowhere' },
  HelpCenterPage: { group: 'Barter', title: 'Help centre' },
};
