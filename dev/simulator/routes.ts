interface RouteEntry {
  name: string;
  title: string;
  /** What the page reads from the launch object, with things that the sample mall knows. */
  params?: Record<string, unknown>;
}

/** The pages on which the native app can open the module. */
export const routes: Record<string, RouteEntry[]> = {
  Mall: [
    { name: 'main', title: 'Local-life frame' },
    { name: 'cart', title: 'Cart' },
    { name: 'submit_order', title: 'Order confirmation', params: { rec_id: '901,903', address_id: '51' } },
    { name: 'history', title: 'Browsing history' },
    { name: 'brand_street', title: 'Brand', params: { brand_id: '21' } },
    { name: 'topic_detail', title: 'Topic', params: { topic_id: '1' } },
    { name: 'video_detail', title: 'Video', params: { video_id: '1' } },
    { name: 'notification', title: 'Notifications' },
    { name: 'new_gift', title: 'New-user gift' },
    {
      name: 'home_ad_pop',
      title: 'Advertisement',
      params: {
        adsense: [{ adImage: 'HOME_AD_NEW_GIFT_IMG', adUrl: 'HOME_AD_NEW_GIFT_OPEN_TYPE' }],
      },
    },
  ],
  Orders: [
    { name: 'order_list', title: 'Orders' },
    { name: 'order_detail', title: 'Order', params: { order_id: '7023' } },
  ],
  'User and wallet': [
    { name: 'user_center', title: 'Profile' },
    { name: 'my_purse', title: 'Purse' },
    { name: 'account_balance', title: 'Balance' },
    { name: 'user_account_deposit', title: 'Recharge' },
    { name: 'user_account_withdraw', title: 'Withdrawal' },
    { name: 'my_integral', title: 'Points' },
    { name: 'my_team', title: 'Team', params: { recruit_count: 12 } },
    { name: 'feed_back', title: 'Feedback' },
    { name: 'privacy', title: 'Privacy consent' },
  ],
  'Cards and coupons': [
    { name: 'bonus', title: 'My coupons' },
    { name: 'menyou', title: 'Coupon centre' },
    { name: 'value_card', title: 'Value cards' },
    { name: 'value_card_bind', title: 'Bind a value card' },
    { name: 'gift_card', title: 'Receive a gift card' },
    { name: 'gift_card_goods_list', title: 'Gift card goods', params: { card_no: '1' } },
    { name: 'gift_card_order_list', title: 'Gift card orders' },
  ],
  Barter: [
    { name: 'PhysicalExchangePage', title: 'Exchange' },
    { name: 'PhysicalExchangeLeaderboardPage', title: 'Recommended goods' },
    { name: 'SalesRankingPage', title: 'Sales ranking' },
    { name: 'SearchPage', title: 'Search' },
    {
      name: 'InitiateExchangePage',
      title: 'Start an exchange',
      params: {
        goods_id: 5005,
        shield_price: '1680.00',
        title: '复古微单相机 九成新 送相机包和两块电池',
        goods_img: new URL('/mall/default/picture/goods/106.svg', location.origin).href,
      },
    },
    { name: 'MyBarterOrderPage', title: 'Barter orders' },
    { name: 'OrderDetailsPage', title: 'Barter order' },
    { name: 'MyNeedsPage', title: 'My needs' },
    { name: 'MyCollectionPage', title: 'Collection' },
    { name: 'VipCenterPage', title: 'VIP centre' },
    { name: 'certificationInformation', title: 'Certification' },
    { name: 'ShippingAddressPage', title: 'Shipping addresses' },
    { name: 'AddShippingAddressPage', title: 'New shipping address' },
    { name: 'SettingsPage', title: 'Settings' },
    { name: 'HelpCenterPage', title: 'Help centre' },
  ],
};
