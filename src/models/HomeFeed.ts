import { AdsenseGroupModel } from './AdsenseGroupModel';
import { AdsenseModel } from './AdsenseModel';
import { HomeCycleImageModel } from './HomeCycleImageModel';
import { HomeGoodsModel } from './HomeGoodsModel';
import { HomeHotGoodsModel } from './HomeHotGoodsModel';
import { PhotoModel } from './PhotoModel';
import { id, keys, lenientRecord, raw, recordsIn, text } from './record';
import { SeckillModel } from './SeckillModel';
import { ToutiaoModel } from './ToutiaoModel';

/** A product in the group-buying section. */
class GroupbuyGoodsListModel extends lenientRecord({
  id,
  ...keys(text, 'name shop_price market_price promote_price promote_start_date promote_end_date brief'),
  object_id: id,
  rec_type: text,
  img: PhotoModel,
}) {}

/** A picture with a title and a subtitle. */
class HomeShowModel extends lenientRecord({
  ...keys(text, 'main_title sub_title url description'),
  photo: PhotoModel,
}) {}

/** A section of the home page. The type of its `data` depends on its `module`. */
class HomeDataModel extends lenientRecord({ ...keys(text, 'module title'), data: raw }) {}

/** Maps the `module` of a section to the function that reads the section's data. */
const sections = new Map<string, (data: unknown) => Partial<HomeFeed>>([
  ['home_shortcut', (data) => ({ shortcutList: recordsIn(data, AdsenseModel) })],
  ['home_cycleimage', (data) => ({ cycleImageList: recordsIn(data, HomeCycleImageModel) })],
  ['toutiao', (data) => ({ toutiaoList: recordsIn(data, ToutiaoModel) })],
  ['seckill_goods', (data) => ({ seckillGoods: SeckillModel.fromJson(data) })],
  ['home_show_cycleimage', (data) => ({ showCycleImageList: recordsIn(data, HomeShowModel) })],
  ['topic', (data) => ({ topicList: recordsIn(data, AdsenseModel) })],
  ['groupbuy_goods', (data) => ({ groupbuyGoodsList: recordsIn(data, GroupbuyGoodsListModel) })],
  ['promote_goods', (data) => ({ promoteGoodsList: recordsIn(data, HomeGoodsModel) })],
  ['new_goods', (data) => ({ newGoodsList: recordsIn(data, HomeGoodsModel) })],
  ['home_complex_adsense_one', (data) => ({ complexAdsenseOneList: recordsIn(data, AdsenseGroupModel) })],
  ['home_complex_adsense_two', (data) => ({ complexAdsenseTwoList: recordsIn(data, AdsenseGroupModel) })],
  ['hot_goods', (data) => ({ hotGoodsList: recordsIn(data, HomeHotGoodsModel) })],
]);

/** The content of the mall's home page, with a list for each section. */
export class HomeFeed {
  /** The `module` of each section, in the order in which the sections are shown. */
  moduleList: string[] = [];
  shortcutList: AdsenseModel[] = [];
  cycleImageList: HomeCycleImageModel[] = [];
  toutiaoList: ToutiaoModel[] = [];
  seckillGoods = new SeckillModel();
  showCycleImageList: HomeShowModel[] = [];
  topicList: AdsenseModel[] = [];
  groupbuyGoodsList: GroupbuyGoodsListModel[] = [];
  promoteGoodsList: HomeGoodsModel[] = [];
  newGoodsList: HomeGoodsModel[] = [];
  complexAdsenseOneList: AdsenseGroupModel[] = [];
  complexAdsenseTwoList: AdsenseGroupModel[] = [];
  hotGoodsList: HomeHotGoodsModel[] = [];

  /** Returns a copy of the feed, updated with a new response. Lists that the response doesn't contain are kept. */
  after(answer: unknown): HomeFeed {
    const answered = recordsIn(answer, HomeDataModel);
    const lists = answered.map(({ module, data }) => sections.get(module)?.(data));
    const moduleList = answered.map(({ module }) => module);
    return Object.assign(new HomeFeed(), this, ...lists, { moduleList });
  }
}
