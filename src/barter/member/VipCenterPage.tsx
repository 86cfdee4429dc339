import { UserInfoRequest } from '@/api/UserInfoRequest';
import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoListRequest } from '@/api/ZelvoListRequest';
import { CategoryModel } from '@/barter/models/CategoryModel';
import { askFor, askForList, silently } from '@/common/ask';
import { fetched } from '@/common/fetched';
import { onOtherUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { AssetImage } from '@/toolkit/AssetImage';
import { afterPaint, BelowScreen } from '@/toolkit/afterPaint';
import { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { BarterMyBannerModel, UserLevelModel, UserVipModel } from '../models/vipModels';
import { CategoryTabs } from './CategoryTabs';
import { FeatureTiles, VipBanners, VipGoods } from './vipOffers';
import { VipGrowth, VipUser } from './vipUser';
import { ZelvoHomeBottomGoodsView } from './ZelvoHomeBottomGoodsView';
import type { ZelvoHomeViewManager } from './ZelvoHomeViewManager';
import { ZelvoSuggestGoodsListManager } from './ZelvoSuggestGoodsListManager';

class CategoryRequest extends ZelvoListRequest<CategoryModel, Params<never>> {
  endpoint = 'category';
  protected model = CategoryModel;
}

/** The membership page. It shows the benefits, the shopper's progress towards membership, and suggested products. */
export const VipCenterPage = view(() => new VipCenterPageState());

class VipCenterPageState extends ViewState {
  private user = new Loaded(async () => {
    if (!this.token) return undefined;
    const request = await new UserInfoRequest({ token: this.token }).handle();
    return request.getDetail();
  });
  private level = new Loaded(() => askFor(UserLevelModel, 'user/level', { token: this.token }, silently));
  private banners = new Loaded(() =>
    askForList(BarterMyBannerModel, 'barter/my/banner', { token: this.token, type: 1 }, silently),
  );
  private vipGoods = new Loaded(() => askForList(UserVipModel, 'user/vip', { token: this.token }, silently));
  private categories = new Loaded(async () => {
    const request = await new CategoryRequest({ token: this.token }).handle();
    return request.getList();
  });
  private selectedTab = 0;
  private home?: ZelvoHomeViewManager;

  private get token() {
    return ZelvoBaseApp.getToken();
  }

  override initState() {
    const { user, level, banners, vipGoods, categories } = this;
    this.redrawWith(user, level, banners, vipGoods, categories);
    for (const one of [user, level, banners, vipGoods]) one.reload();
    onOtherUser(this, () => {
      for (const one of [user, level]) {
        one.clear();
        one.reload();
      }
    });
  }

  override didMount() {
    // The categories are below the first screen, so load them after the first screen has been rendered.
    afterPaint(() => this.categories.reload());
  }

  private chooseTab(index: number) {
    this.setState(() => (this.selectedTab = index));
    this.loadHomeData();
    ZelvoSuggestGoodsListManager.shared.getGoodsSuggestList(String(this.categories.value![index]!.id));
  }

  private async loadHomeData() {
    const code = await fetched(import('./ZelvoHomeViewManager'));
    if (code) this.home ??= new code.ZelvoHomeViewManager();
    this.home?.feed.reload();
  }

  /** If the data of a section can't be loaded, the section stays empty. */
  build() {
    const { banners } = this;
    const { value: vipGoods = [] } = this.vipGoods;
    return (
      <ZelvoScaffold
        body={
          <div class="relative flex h-full flex-col">
            <AssetImage
              src={R.assetsImagesIconZupoBgTopImg}
              class="absolute inset-x-0 top-0 aspect-[1125/780] w-full bg-[#d22c38]"
            />
            <ZelvoAppBar titleString="VIP会员" backgroundColor="transparent" />
            <VipUser user={this.user.value} />
            <VipGrowth level={this.level} />
            <div class="relative min-h-0 flex-1">
              <ZelvoHomeBottomGoodsView>
                <VipBanners banners={banners.state === 'failed' ? [] : banners.value} />
                <FeatureTiles />
                <VipGoods goods={vipGoods.slice(0, 2)} />
                <BelowScreen>
                  <VipGoods goods={vipGoods.slice(2)} />
                  <CategoryTabs
                    categories={this.categories.value ?? []}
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
