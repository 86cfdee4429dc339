import { isObject, type JsonObject } from '@/models/json';
import { MallControl } from '../mall/MallControl';

const mall = new MallControl(location.origin, 'default');

export const firstLaunch = {
  route: 'cart',
  token: 'demo',
  api: mall.api,
  api_key: 'development',
  api_version: '1.14',
  app_name: '澄岚消费通',
  device: { device_udid: 'simulator' },
  locale: { languageCode: 'zh', countryCode: 'CN' },
  skin_mode: 'normal',
  notice_host: 'notices.example',
  tree_server: mall.tree,
  user_info: {
    ...{ id: 8801, nick_name: '小满', is_bind_mobile: 1, formated_user_money: '￥1,286.50' },
    ...{ user_points: 3520, user_bonus_count: 3, user_coupon_count: 2 },
  },
  native: { screen_width: 390, screen_height: 844, status_bar_height: 0 },
  params: {},
};

/** Parses a launch object. Returns undefined if the text doesn't contain one. */
export function readLaunch(text: string): JsonObject | undefined {
  try {
    const launch: unknown = JSON.parse(text);
    return isObject(launch) ? launch : undefined;
  } catch {
    return undefined;
  }
}

export const launchText = (launch: JsonObject) => JSON.stringify(launch, null, 2);
