import { AdsenseGroupModel } from './AdsenseGroupModel';
import { AdsenseModel } from './AdsenseModel';
import { GroupbuyGoodsListModel } from './GroupbuyGoodsListModel';
import { HomeCycleImageModel } from './HomeCycleImageModel';
import { HomeDataModel } from './HomeDataModel';
import { HomeGoodsModel } from './HomeGoodsModel';
import { HomeHotGoodsModel } from './HomeHotGoodsModel';
import { HomeShowModel } from './HomeShowModel';
import { recordsIn } from './record';
import { SeckillModel } from './SeckillModel';
import { ToutiaoModel } from './ToutiaoModel';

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
