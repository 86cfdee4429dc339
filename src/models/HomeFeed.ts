import { AdsenseGroupModel } from './AdsenseGroupModel';
import { AdsenseModel } from './AdsenseModel';
import { GroupbuyGoodsListModel } from './GroupbuyGoodsListModel';
import { HomeCycleImageModel } from './HomeCycleImageModel';
import { HomeDataModel } from './HomeDataModel';
import { HomeGoodsModel } from './HomeGoodsModel';
import { HomeHotGoodsModel } from './HomeHotGoodsModel';
import { HomeShowModel } from './HomeShowModel';
import type { ModelOf } from './record';
import { SeckillModel } from './SeckillModel';
import { ToutiaoModel } from './ToutiaoModel';

const list = <T>(model: ModelOf<T>, data: unknown) =>
  Array.isArray(data) ? data.filter((one) => one !== null).map((one) => model.fromJson(one)) : [];

/** What a section brings to the feed, by its "module". */
const sections = new Map<string, (data: unknown) => Partial<HomeFeed>>([
  ['home_shortcut', (data) => ({ shortcutList: list(AdsenseModel, data) })],
  ['home_cycleimage', (data) => ({ cycleImageList: list(HomeCycleImageModel, data) })],
  ['toutiao', (data) => ({ toutiaoList: list(ToutiaoModel, data) })],
  ['seckill_goods', (data) => ({ seckillGoods: SeckillModel.fromJson(data) })],
  ['home_show_cycleimage', (data) => ({ showCycleImageList: list(HomeShowModel, data) })],
  ['topic', (data) => ({ topicList: list(AdsenseModel, data) })],
  ['groupbuy_goods', (data) => ({ groupbuyGoodsList: list(GroupbuyGoodsListModel, data) })],
  ['promote_goods', (data) => ({ promoteGoodsList: list(HomeGoodsModel, data) })],
  ['new_goods', (data) => ({ newGoodsList: list(HomeGoodsModel, data) })],
  ['home_complex_adsense_one', (data) => ({ complexAdsenseOneList: list(AdsenseGroupModel, data) })],
  ['home_complex_adsense_two', (data) => ({ complexAdsenseTwoList: list(AdsenseGroupModel, data) })],
  ['hot_goods', (data) => ({ hotGoodsList: list(HomeHotGoodsModel, data) })],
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
    const answered = list(HomeDataModel, answer);
    const lists = answered.map(({ module, data }) => sections.get(module)?.(data));
    const moduleList = answered.map(({ module }) => module);
    return Object.assign(new HomeFeed(), this, ...lists, { moduleList });
  }
}
