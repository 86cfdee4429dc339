import { call } from '@/common/ask';
import { save } from '@/common/changes/save';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLGoodsCollectionDelete } from '@/core/events/OLGoodsCollectionDelete';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import type { Id, JsonObject } from '@/models/json';
import { oneAtATime } from '@/toolkit/oneAtATime';

const login = oneAtATime((thing: object) => untilAppCovers(signIn(thing)));

/**
 * Opens the app's login page. After the shopper has signed in, fires the event `thing`, so that the page reloads. The
 * shopper then has to tap again. Their first tap isn't carried out automatically, because they might already follow the
 * store or have the product in their favourites.
 */
async function signIn(thing: object) {
  if (await new ZelvoNativePagePlugin().gotoNativeUserLoginPage()) ZelvoEventBus.eventBus.fire(thing);
}

async function set(thing: object, endpoint: string, data: JsonObject) {
  const token = ZelvoBaseApp.getToken();
  if (!token) {
    await login(thing);
    return false;
  }
  const options = { value: 'collected', failure: '请求失败', letsTaps: true };
  return !!(await save(thing, call(endpoint, { token, ...data }), options));
}

const follow = (way: 'create' | 'delete') => (seller_id: Id) =>
  set(new StoreFollowEvent(seller_id), `seller/collect/${way}`, { seller_id });

const collect = (way: 'create' | 'delete') => (goods_id: Id) =>
  set(new OLGoodsCollectionDelete(goods_id), `user/collect/${way}`, { goods_id });

/**
 * Follows and unfollows stores, and adds and removes favourite products. The functions return whether the mall has made
 * the change. If nobody is signed in, they open the login page and return false.
 */
export const ZelvoUserCollectUtil = {
  requestFollowStore: follow('create'),
  requestUnFollowStore: follow('delete'),
  requestFollowGoods: collect('create'),
  requestUnFollowGoods: collect('delete'),
};
