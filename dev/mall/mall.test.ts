/*
 * Tests the mall's server through real requests. Each test opens its own mall, so nothing has to
 * be reset between them.
 */
import { expect, test } from 'vitest';
import type { MallControl } from './MallControl';
import { ask, serveMall } from './server/testMall';

const openMall = serveMall();

test('sessions don’t affect each other', async () => {
  const [one, other] = [openMall(), openMall()];
  const collected = async (mall: MallControl) => (await ask(mall, 'user')).data.collection_num;
  await ask(one, 'user/collect/create', { goods_id: 123 });
  // A new session has two collected goods. The call adds one to the first session only, so the
  // counts are 3 and 2.
  expect([await collected(one), await collected(other)]).toEqual([3, 2]);
  expect(await ask(one, 'user', {}, '')).toMatchObject({ code: 100, data: { msg: '请先登录' } });
  expect(await ask(one, 'no/such')).toMatchObject({ code: 404 });
  expect((await one.calls('user/collect/create'))[0]?.body).toEqual({ goods_id: 123 });
});

test('an uploaded picture can be loaded', async () => {
  const mall = openMall();
  const form = new FormData();
  form.append('file', new Blob(['picture'], { type: 'image/png' }), 'a.png');
  const answer = await (await fetch(`${mall.api}upload`, { method: 'POST', body: form })).json();
  const picture = await fetch(answer.data.img_url);
  // Checks the type as well as the content, since the server has to keep both from the upload.
  expect([picture.headers.get('content-type'), await picture.text()]).toEqual(['image/png', 'picture']);
  expect((await (await fetch(`${mall.address}/picture/goods/123.svg`)).text()).slice(0, 4)).toBe('<svg');
});
