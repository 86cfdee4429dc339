import { expect, test } from 'vitest';
import { VideoDetailLinkTypeGoodsModel } from './VideoDetailLinkTypeGoodsModel';
import { VideoDetailModel } from './VideoDetailModel';

test('a video is linked to a product only if its link type is "GOODS"', () => {
  const linked = (json: object) => VideoDetailModel.fromJson(json).link_data;
  expect(linked({ link_type: 'GOODS', link_data: { goods_id: '5' } })).toMatchObject({ goods_id: 5 });
  expect(linked({ link_type: 'GOODS', link_data: {} })).toBeInstanceOf(VideoDetailLinkTypeGoodsModel);
  expect(linked({ link_type: 'GOODS', link_data: [] })).toBeUndefined();
  expect(linked({ link_type: 'goods', link_data: { goods_id: '5' } })).toEqual({ goods_id: '5' });
});
