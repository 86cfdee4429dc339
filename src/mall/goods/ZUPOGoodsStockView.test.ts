import { expect, test, vi } from 'vitest';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';
import { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';
import { ZUPOGoodsStockView } from './ZUPOGoodsStockView';

const toast = vi.spyOn(ZelvoBaseApp, 'showAppToast').mockResolvedValue();

function shown(goods: object) {
  const manager = new ZelvoGoodsDetailDataManager();
  const load = (news = {}) =>
    manager.init(OLMaterialDetialGoodsInfo.fromJson({ stock: '8', seckill: {}, ...goods, ...news }));
  load();
  const view = new ZUPOGoodsStockView({ stock: 8, manager });
  const state = view.createState();
  state.view = view;
  const type = (text: string) => {
    state.field.text = text;
    state.typed(text);
  };
  return { manager, load, state, type };
}

/** Returns the text in the field, the quantity that would be bought, and the toast about the purchase limit. */
const outcome = ({ manager, state }: ReturnType<typeof shown>) => {
  const message = toast.mock.lastCall?.[1];
  toast.mockClear();
  return [state.field.text, manager.goodsExtraInfo!.num, message];
};

test('the quantity stays between one and the stock', () => {
  const page = shown({});
  page.state.minus();
  expect(outcome(page)).toEqual(['1', 1, undefined]);
  page.state.plus();
  expect(outcome(page)).toEqual(['2', 2, undefined]);
  page.type('50');
  expect(outcome(page)).toEqual(['8', 8, undefined]);
  page.state.plus();
  expect(outcome(page)).toEqual(['8', 8, undefined]);
  page.type('');
  expect(outcome(page)).toEqual(['', 8, undefined]);
  page.state.minus();
  expect(outcome(page)).toEqual(['8', 8, undefined]);
  page.type('0');
  expect(outcome(page)).toEqual(['1', 1, undefined]);

  // When the product is reloaded, the chosen quantity is kept if the new stock allows it.
  page.type('5');
  page.load();
  page.state.didUpdate();
  expect(outcome(page)).toEqual(['5', 5, undefined]);
  page.load({ stock: '3' });
  page.state.didUpdate();
  expect(outcome(page)).toEqual(['3', 3, undefined]);
});

test.each([
  { is_xiangou: 1, xiangou_num: 3 },
  { seckill: { id: 5, sec_limit: '3' }, is_xiangou: 1, xiangou_num: 7 },
])('a toast appears at the purchase limit with %j', (goods) => {
  const page = shown(goods);
  page.type('2');
  page.state.plus();
  expect(outcome(page)).toEqual(['3', 3, undefined]);
  page.state.plus();
  expect(outcome(page)).toEqual(['3', 3, '该商品限购3件']);
  page.type('5');
  expect(outcome(page)).toEqual(['3', 3, '该商品限购3件']);
});

test.each([{ is_xiangou: 0, xiangou_num: 3 }, { is_xiangou: 1 }, { seckill: { id: 5 } }])(
  'there is no purchase limit with %j',
  (goods) => {
    const page = shown(goods);
    page.type('6');
    expect(outcome(page)).toEqual(['6', 6, undefined]);
  },
);
