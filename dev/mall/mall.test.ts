import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { MallControl } from './MallControl';
import { handle } from './server/handle';

const server = createServer((request, response) => void handle(request, response));
let origin = '';

beforeAll(() => new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready)));
beforeAll(() => void (origin = `http://127.0.0.1:${(server.address() as AddressInfo).port}`));
afterAll(() => void server.close());

const ask = async (mall: MallControl, endpoint: string, body: object = {}, token = 'any') => {
  const headers = { 'x-mavrin-authorization': token };
  const response = await fetch(mall.api + endpoint, { method: 'POST', headers, body: JSON.stringify(body) });
  return response.json();
};

test('sessions keep apart what happens in them', async () => {
  const [one, other] = [new MallControl(origin, 'one'), new MallControl(origin, 'other')];
  const collected = async (mall: MallControl) => (await ask(mall, 'user')).data.collection_num;
  await ask(one, 'user/collect/create', { goods_id: 123 });
  expect([await collected(one), await collected(other)]).toEqual([3, 2]);
  expect(await ask(one, 'user', {}, '')).toMatchObject({ code: 100, data: { msg: '请先登录' } });
  expect(await ask(one, 'no/such')).toMatchObject({ code: 404 });
  expect((await one.calls('user/collect/create'))[0]?.body).toEqual({ goods_id: 123 });
});

test('an uploaded picture can be seen', async () => {
  const mall = new MallControl(origin, 'upload');
  const form = new FormData();
  form.append('file', new Blob(['picture'], { type: 'image/png' }), 'a.png');
  const answer = await (await fetch(`${mall.api}upload`, { method: 'POST', body: form })).json();
  const picture = await fetch(answer.data.img_url);
  expect([picture.headers.get('content-type'), await picture.text()]).toEqual(['image/png', 'picture']);
  expect((await (await fetch(`${mall.address}/picture/goods/123.svg`)).text()).slice(0, 4)).toBe('<svg');
});
