import { AdsenseGroupModel } from './AdsenseGroupModel';
import { AdsenseModel } from './AdsenseModel';
import { HomeCycleImageModel } from './HomeCycleImageModel';
import { HomeGoodsModel } from './HomeGoodsModel';
import { HomeHotGoodsModel } from './HomeHotGoodsModel';
import { PhotoModel } from './PhotoModel';
import { id, keys, lenientRecord, raw, recordsIn, text } from './record';
import { SeckillModel } from './SeckillModel';
import { ToutiaoModel } from './ToutiaoModel';

/** A goods entry of a group-buy section. */
class GroupbuyGoodsListModel extends lenientRecord({
  id,
  ...keys(text, 'name shop_price market_price promote_price promote_start_date promote_end_date brief'),
  object_id: id,
  rec_type: text,
  img: PhotoModel,
}) {}

/** A show block of the home feed. */
class HomeShowModel extends lenientRecord({
  ...keys(text, 'main_title sub_title url description'),
  photo: PhotoModel,
}) {}

/** A section of the home feed. What its data is depends on the module. */
class HomeDataModel extends lenientRecord({ ...keys(text, 'module title'), data: raw }) {}

/** What a section brings to the feed, by its "module". */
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

/** The mall's home page: sections that the mall puts together, each with a list of its own. */
export class HomeFeed {
  /** The kinds of the sections, in the order in which they are shown. */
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

  /** The feed after a new answer. Lists of which that says nothing stay. */
  after(answer: unknown): HomeFeed {
    const answered = recordsIn(answer, HomeDataModel);
    const lists = answered.map(({ module, data }) => sections.get(module)?.(data));
    const moduleList = answered.map(({ module }) => module);
    return Object.assign(new HomeFeed(), this, ...lists, { moduleList });
  }
}
