import { expect, test } from 'vitest';
import { jsonText, parseJson } from './json';
import { PhotoModel } from './PhotoModel';
import {
  anyText,
  id,
  int,
  keys,
  lenientRecord,
  list,
  objects,
  raw,
  readOnly,
  real,
  required,
  strictRecord,
  text,
  truth,
} from './record';

class Tag extends lenientRecord({ name: text, count: int }) {}

class Goods extends lenientRecord({
  goods_id: id,
  ...keys(text, 'name price'),
  saving: real,
  vip: readOnly(text),
  sold_out: truth,
  extra: raw,
  img: PhotoModel,
  tags: list(Tag),
  related: objects(Tag),
}) {}

test('a lenient record converts every value to its type', async () => {
  const empty = { goods_id: 0, name: '', price: '', saving: 0, vip: '', sold_out: false, tags: [] };
  for (const json of [null, [], 'x', {}]) expect(Goods.fromJson(json)).toEqual(empty);

  const goods = Goods.fromJson(
    await parseJson(`{"goods_id": 9007199254740993, "price": 10.0, "saving": "10", "vip": 3, "sold_out": "yes",
      "extra": [1], "img": {}, "tags": [null, 5, {"name": "null", "count": " 2 "}], "related": [null, {}]}`),
  );
  expect(goods.goods_id).toBe(9007199254740993n);
  expect(goods.img).toBeInstanceOf(PhotoModel);
  expect(goods.tags.map((tag) => tag?.count)).toEqual([undefined, 0, 2]);
  expect(jsonText(goods.toJson())).toBe(
    '{"goods_id":9007199254740993,"name":"","price":"10.0","saving":10.0,"sold_out":true,"extra":[1],' +
      '"img":{"small":"","thumb":"","url":""},"tags":[null,{"name":"","count":0},{"name":"","count":2}],' +
      '"related":[null,{"name":"","count":0}]}',
  );
  expect(() => Goods.fromJson({ related: ['x'] })).toThrow('related');
});

class Line extends strictRecord({ rec_id: int, name: text, total: anyText, price: real }) {}
class Cart extends strictRecord({
  stock: required(text),
  lines: list(Line),
  notes: list(text),
  first: Line,
}) {}

test('a strict record rejects a response with a value of the wrong type', async () => {
  const cart = Cart.fromJson({ stock: '3', lines: [{ rec_id: 7, total: 3, price: 1 }], notes: ['null'] });
  expect(cart.lines?.[0]).toEqual({ rec_id: 7, name: undefined, total: '3', price: 1 });
  expect(jsonText(cart.toJson())).toBe(
    '{"stock":"3","lines":[{"rec_id":7,"name":null,"total":"3","price":1.0}],"notes":["null"]}',
  );

  const unreadable: [string, string][] = [
    ['null', 'data'],
    ['{}', 'stock'],
    ['{"stock": 3}', 'stock'],
    ['{"stock": "3", "lines": {}}', 'lines'],
    ['{"stock": "3", "lines": [null]}', 'lines'],
    ['{"stock": "3", "notes": [1]}', 'notes'],
    ['{"stock": "3", "first": []}', 'first'],
    ['{"stock": "3", "first": {"rec_id": "7"}}', 'rec_id'],
    ['{"stock": "3", "first": {"rec_id": 7.0}}', 'rec_id'],
  ];
  for (const [text, key] of unreadable) {
    const json = await parseJson(text);
    expect(() => Cart.fromJson(json), text).toThrow(`"${key}"`);
  }
});
