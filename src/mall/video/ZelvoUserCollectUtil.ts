import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ask } from '@/common/ask';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import type { Id, JsonObject } from '@/models/json';

const login = () => new ZelvoNativePagePlugin().gotoNativeUserLoginPage().catch(() => false);

async function change(endpoint: string, thing: JsonObject) {
  const token = ZelvoBaseApp.getToken();
  // What the shopper wanted isn't done after the login: the page first loads what now is so.
  if (!token) return login();
  return !!(await ask(endpoint, { token, ...thing }, { failure: '请求失败' }));
}

/**
 * The stores that the shopper follows and the goods that he collects. True: the page loads anew, because the mall has
 * done it, or because the shopper has signed in instead.
 */
export const ZelvoUserCollectUtil = {
  requestFollowStore: (storeId: Id) => change('seller/collect/create', { seller_id: storeId }),
  requestUnFollowStore: (storeId: Id) => change('seller/collect/delete', { seller_id: storeId }),
  requestFollowGoods: (goodsId: Id) => change('user/collect/create', { goods_id: goodsId }),
  requestUnFollowGoods: (goodsId: Id) => change('user/collect/delete', { goods_id: goodsId }),
};
