import { UserInfoRequest } from '@/api/UserInfoRequest';
import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoListRequest } from '@/api/ZelvoListRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor, askForList } from '@/common/ask';
import { fetched } from '@/common/fetched';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { CategoryModel } from '@/models/CategoryModel';
import type { UserInfoModel } from '@/models/UserInfoModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { afterPaint, BelowScreen } from '@/toolkit/afterPaint';
import { lazyViews } from '@/toolkit/lazyView';
import { ViewState, view } from '@/toolkit/view';
import { BarterMyBannerModel, UserLevelModel, UserVipModel } from '../models/vipModels';
import { FeatureTiles, VipBanners, VipGoods } from './vipOffers';
import { VipGrowth, VipUser } from './vipUser';
import { ZelvoHomeBottomGoodsView } from './ZelvoHomeBottomGoodsView';
import type { ZelvoHomeViewManager } from './ZelvoHomeViewManager';
import { ZelvoSuggestGoodsListManager } from './ZelvoSuggestGoodsListManager';

class CategoryRequest extends ZelvoListRequest<CategoryModel, Params<never>> {
  endpoint = 'category';
  protected model = CategoryModel;
}

/** Below the first screen, and empty before the categories are there. */
const { CategoryTabs } = lazyViews({ CategoryTabs: () => import('./CategoryTabs') });

/** What members get, how far the shopper is from being one, and what the mall suggests. */
export const VipCenterPage = view(() => new VipCenterPageState());

class VipCenterPageState extends ViewState {
  private user?: UserInfoModel;
  private level?: UserLevelModel;
  private banners?: BarterMyBannerModel[];
  private vipGoods: UserVipModel[] = [];
  private categories: CategoryModel[] = [];
  private selectedTab = 0;
  private home?: ZelvoHomeViewManager;

  override initState() {
    const token = ZelvoBaseApp.getToken();
    const silent = { quiet: true, failure: null };
    if (token) this.loadUserInfo(token);
    this.keep(askFor(UserLevelModel, 'user/level', { token }, silent), (level) => {
      this.level = level;
    });
    const banners = askForList(BarterMyBannerModel, 'barter/my/banner', { token, type: 1 }, silent);
    this.keep(
      banners.then((list = []) => list),
      (list) => {
        this.banners = list;
      },
    );
    this.keep(askForList(UserVipModel, 'user/vip', { token }, silent), (goods) => {
      this.vipGoods = goods;
    });
  }

  override didMount() {
    // They stand below the first screen, which has enough to wait for.
    afterPaint(() => this.loadCategoryList(ZelvoBaseApp.getToken()));
  }

  /** What doesn't come leaves its place on the page empty. */
  private async keep<T>(answer: Promise<T | undefined>, use: (value: T) => void) {
    const value = await answer;
    if (value) this.setState(() => use(value));
  }

  private async loadUserInfo(token: string) {
    const request = await new UserInfoRequest({ token }).handle();
    this.setState(() => (this.user = request.getDetail()));
  }

  private loadCategoryList(token: string) {
    const categories = new CategoryRequest({ token }).handle().then((request) => request.getList());
    return this.keep(categories, (list) => {
      this.categories = list;
    });
  }

  private chooseTab(index: number) {
    this.setState(() => (this.selectedTab = index));
    this.loadHomeData();
    ZelvoSuggestGoodsListManager.shared.getGoodsSuggestList(String(this.categories[index]!.id));
  }

  private async loadHomeData() {
    const code = await fetched(import('./ZelvoHomeViewManager'));
    if (code) this.home ??= new code.ZelvoHomeViewManager();
    this.home?.feed.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        body={
          <div class="relative flex h-full flex-col">
            <AssetImage
              src={R.assetsImagesIconZupoBgTopImg}
              class="absolute inset-x-0 top-0 aspect-[1125/780] w-full bg-[#d22c38]"
            />
            <ZelvoAppBar titleString="VIP会员" backgroundColor="transparent" />
            <VipUser user={this.user} />
            <VipGrowth level={this.level} />
            <div class="relative min-h-0 flex-1">
              <ZelvoHomeBottomGoodsView>
                <VipBanners banners={this.banners} />
                <FeatureTiles />
                <VipGoods goods={this.vipGoods.slice(0, 2)} />
                <BelowScreen>
                  <VipGoods goods={this.vipGoods.slice(2)} />
                  <CategoryTabs
                    categories={this.categories}
                    index={this.selectedTab}
                    onTap={(index) => this.chooseTab(index)}
                  />
                </BelowScreen>
              </ZelvoHomeBottomGoodsView>
            </div>
          </div>
        }
      />
    );
  }
}
