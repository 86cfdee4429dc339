import { expect, test, vi } from 'vitest';
import { StoreAttentionRequest } from '@/api/StoreAttentionRequest';
import type { StoreAnswer } from './GoodsShopRequest';
import { StoreAndGoodsModel } from './StoreAndGoodsModel';
import { StoreFollow } from './StoreFollow';

const told = (ect: number): StoreAnswer => ({
  store: StoreAndGoodsModel.fromJson({ detail: { user_id: 12 }, collect: { ect } }),
  askedAt: performance.now(),
});

/** The mall does what it is asked; its answers may get lost. */
function mall(isFollowed: boolean) {
  const sent = vi.spyOn(StoreAttentionRequest.prototype, 'handle').mockImplementation(async function (
    this: StoreAttentionRequest,
  ) {
    state.isFollowed = !state.isFollowed;
    this.response = state.isLosing ? { data: {} } : { statusCode: 200, data: { collnum: null } };
    return this;
  });
  sent.mockClear();
  const state = { isFollowed, isLosing: false };
  const follow = new StoreFollow(async () => told(state.isFollowed ? 1 : 0));
  return { state, follow, sent };
}

test('what the mall was asked before the last tap doesn’t count any more', async () => {
  const { follow, sent } = mall(true);
  const old = told(1);
  follow.learn(old);
  await new Promise((done) => setTimeout(done, 2));
  expect(await follow.turnTo(false)).toBe(true);
  follow.learn(old);
  expect([follow.isFollowed, sent.mock.calls.length]).toEqual([false, 1]);
});

test('nothing is turned round as long as nobody knows what it is', async () => {
  const { state, follow, sent } = mall(true);
  follow.learn(told(0));
  follow.doubt(); // somebody else has signed in, who follows the store
  expect(await follow.turnTo(true)).toBe(true);
  expect(sent).not.toHaveBeenCalled();

  state.isLosing = true;
  expect(await follow.turnTo(false)).toBe(true);
  expect([follow.isFollowed, sent.mock.calls.length]).toEqual([false, 1]);
});
