import { expect, test } from 'vitest';
import { HomeFeed } from './HomeFeed';

const section = (module: string, data: unknown) => ({ module, title: '', data });

test('a new response replaces only the lists that it contains', () => {
  const first = new HomeFeed().after([
    section('home_shortcut', [{ text: '签到' }, null]),
    section('Hot_goods', [{ goods_id: 1 }]),
    section('new_goods', [{ id: 5 }]),
    section('constructor', []),
  ]);
  expect(first.moduleList).toEqual(['home_shortcut', 'Hot_goods', 'new_goods', 'constructor']);
  expect(first.shortcutList.map(({ text }) => text)).toEqual(['签到']);
  expect(first.hotGoodsList).toEqual([]);

  const second = first.after([section('hot_goods', [{ goods_id: 2 }]), section('home_shortcut', 'none')]);
  expect(second.moduleList).toEqual(['hot_goods', 'home_shortcut']);
  expect(second.shortcutList).toEqual([]);
  expect(second.newGoodsList).toHaveLength(1);
  expect(second.after('no list').moduleList).toEqual([]);
});

test('an unreadable response changes nothing', () => {
  const feed = new HomeFeed().after([section('topic', [{}])]);
  expect(() => feed.after([section('topic', []), section('hot_goods', [{ goods_id: '2' }])])).toThrow(
    'goods_id',
  );
  expect(feed.topicList).toHaveLength(1);
});
