import { onOtherUser } from '@/common/onOtherUser';
import { RowsView } from '@/common/RowsView';
import { WaitingView } from '@/common/WaitingView';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { FailedView } from '@/kit/FailedView';
import { R } from '@/kit/R';
import { RoundUnderlineTabIndicator } from '@/kit/RoundUnderlineTabIndicator';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { EmptyView } from '@/locallife/common/EmptyView';
import { openAdvertisement } from '@/locallife/common/openAdvertisement';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { lazyViews, preload } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { showAnchoredPanel } from '@/toolkit/showAnchoredPanel';
import { TabStrip } from '@/toolkit/TabStrip';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { Banners } from '../common/Banners';
import { FloatingButton } from '../common/FloatingButton';
import { StoreCard } from '../common/StoreCard';
import type { BusinessListModel } from '../models/BusinessListModel';
import { LifeZone } from './LifeZone';
import { RankingCard } from './RankingCard';
import { WidgetLocation } from './WidgetLocation';

const { SearchPage } = lazyViews({
  SearchPage: () => import('./SearchPage'),
});

/** The tab of the nearby-stores edition that shows the stores around the shopper. */
export const LifeZonePage = view(() => new LifeZonePageState());

class LifeZonePageState extends ViewState {
  private zone = new LifeZone();

  override initState() {
    const { place, nearest, ranking, categories, vouchers } = this.zone;
    this.redrawWith(place, nearest, ranking, categories, vouchers);
    onOtherUser(this, () => vouchers.clear());
    // `MyCardList`, the page with the shopper's vouchers, also fires this event when it closes, because the shopper may
    // have used a voucher there.
    this.listenWhenSeen(OLUserTokenRefreshEvent, ({ loggedIn }) => {
      if (loggedIn && place.value) vouchers.reload();
    });
    this.listenWhenSeen(OrderListRefreshEvent, () => place.value && vouchers.reload());
    this.zone.locate();
  }

  override didMount() {
    preload(this, SearchPage);
  }

  /** True if the location or the categories couldn't be loaded. */
  private get isLost() {
    const { place, categories } = this.zone;
    return place.state === 'failed' || (categories.state === 'failed' && !categories.value);
  }

  private choose(index: number) {
    this.setState(() => this.zone.choose(index, true));
  }

  private openDistricts(button: Element) {
    const { district, districts } = this.zone;
    const panel = showAnchoredPanel(
      button,
      <WidgetLocation
        currentDistrict={district}
        districts={districts}
        valueChanged={(picked) => {
          panel.close();
          this.moveTo(picked);
        }}
      />,
    );
  }

  private moveTo(district: BusinessListModel) {
    this.setState(() => this.zone.pick(district));
    ZelvoBaseApp.showAndDismiss('normal', '您已切换地址');
  }

  build() {
    const { zone } = this;
    const { banner = [], data: praised = [] } = zone.ranking.value ?? {};
    const isFindingPlace = !zone.categories.value && !this.isLost;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="澄岚生活圈" iconType="none" />}
        body={
          <RowsView
            class="h-full"
            list={zone.stores}
            isPublic
            header={null}
            row={(store) => (
              <div key={store.user_id} class="px-2.5">
                <StoreCard store={store} />
              </div>
            )}
            empty={<EmptyView title="暂无内容" />}
            waiting={isFindingPlace && <WaitingView />}
          >
            <div class="flex flex-col gap-2.5 p-2.5 pb-0">
              {this.locationAndSearch()}
              {banner.length > 0 && <Banners banners={banner} onTap={openAdvertisement} />}
              <RankingCard stores={praised} />
            </div>
            {this.categories()}
          </RowsView>
        }
        floatingActionButton={
          <FloatingButton
            icon={R.assetsImagesOrluneShnagquan}
            label="我的提货券"
            count={zone.vouchers.value}
            onTap={() => withLogin(() => pageStack.push(<pages.MyCardList type={1} />), 'slide')}
          />
        }
      />
    );
  }

  private locationAndSearch() {
    const { district } = this.zone;
    return (
      <div class="flex min-h-[38px] items-stretch rounded-full bg-WhiteColor text-sm">
        <Tappable
          class="flex min-w-0 flex-1 items-center gap-1.5 pl-3"
          onTap={({ currentTarget }) => this.openDistricts(currentTarget as Element)}
        >
          <AssetImage src={R.assetsImagesOrluneLifeZoneLocation} class="h-4" />
          <ZelvoText textColorType="title" fontSize={14} isBold maxLines={1}>
            {district?.b_name ?? '获取中'}
          </ZelvoText>
          <AssetImage src={R.assetsImagesOrluneLifeZoneDropDown} class="w-2.5" />
        </Tappable>
        <Tappable
          class="flex w-[200px] max-w-[55%] items-center justify-between gap-1 pr-4 pl-3 text-TextHintColor"
          onTap={() => pageStack.push(<SearchPage bid={district?.bid ?? 0} />)}
        >
          <div class="truncate">搜索美食或店铺</div>
          <AssetImage src={R.assetsImagesOrluneLifeZoneSearch} class="size-4" />
        </Tappable>
      </div>
    );
  }

  private categories() {
    const { zone } = this;
    const { place, categories } = zone;
    if (this.isLost)
      return (
        <div>
          <FailedView
            text={place.value ? undefined : '定位失败，请检查定位权限'}
            again={() => zone.locate()}
          />
        </div>
      );
    return (
      <TabStrip
        scrollable
        index={zone.category}
        class="mb-2.5 h-11 px-1"
        tabClass="px-2.5 text-sm text-TextHintColor aria-selected:text-base aria-selected:font-bold aria-selected:text-TextBlackColor"
        markClass={RoundUnderlineTabIndicator}
        labels={(categories.value ?? []).map(({ title }) => title)}
        onTap={(index) => this.choose(index)}
      />
    );
  }
}
