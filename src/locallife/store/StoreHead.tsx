import type { ComponentChildren } from 'preact';
import { follow } from '@/common/changes/follow';
import { toggleFollow } from '@/common/toggleFollow';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { mayBuy } from '@/locallife/common/mayBuy';
import { dial } from '@/platform/links';
import { AssetImage } from '@/toolkit/AssetImage';
import type { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { scanToPay } from '../home/scanToPay';
import type { BusinessShopDetailModel } from '../models/BusinessShopDetailModel';

/** The top of a store's page, with the store's details and buttons for actions such as paying or calling. */
export const StoreHead = view(() => new StoreHeadState());

class StoreHeadState extends ViewState<{ store: Loaded<BusinessShopDetailModel> }> {
  override initState() {
    const { store } = this.props;
    follow(this, StoreFollowEvent, store, ({ storeId }) => storeId === store.value?.user_id);
  }

  private toggleFollow() {
    const { store } = this.props;
    const id = store.value?.user_id;
    if (id !== undefined) toggleFollow(id, store, () => !!store.value?.isFollowed);
  }

  private pay = oneAtATime(async () => {
    if (await mayBuy(this)) withLogin(scanToPay, 'slide');
  });

  private get info() {
    return this.props.store.value?.sellershopinfo;
  }

  private navigate() {
    const { lat, lng, shop_address: endAddress = '' } = this.info ?? {};
    new ZelvoNativePagePlugin().gotoNativeNavigation({
      endLat: Number(lat) || 0,
      endLng: Number(lng) || 0,
      endAddress,
    });
  }

  private call() {
    const { phone } = this.info ?? {};
    if (phone) dial(phone);
    else ZelvoBaseApp.showAndDismiss('normal', '商家未设置联系电话');
  }

  build() {
    return (
      <>
        <ZelvoCacheNetImageView
          url={this.info?.street_thumb}
          fit="fill"
          class="h-[175px] w-full"
          hidePlaceholder
        />
        <div class="relative mx-[15px] -mt-8 rounded-[10px] bg-WhiteColor p-[15px] shadow-[0_2px_10px_rgb(0_0_0/0.1)]">
          {this.nameAndHours()}
          <div class="my-3 h-px bg-hairline" />
          {this.address()}
          <Tappable
            class="mt-4 rounded-full bg-action py-2.5 text-center text-base text-white"
            onTap={this.pay}
          >
            买单
          </Tappable>
        </div>
      </>
    );
  }

  private nameAndHours() {
    const { rz_shopName, fabulous = '', isFollowed } = this.props.store.value ?? {};
    const { browse = '', start_time = '', end_time = '' } = this.info ?? {};
    const hasHours = start_time || end_time;
    return (
      <>
        <div class="flex items-start gap-2">
          <div class="min-w-0 grow">
            <ZelvoText class="min-h-[1lh]" textColorType="title" fontSize={17} isBold>
              {rz_shopName}
            </ZelvoText>
            <ZelvoText textColorType="description" fontSize={12}>
              {browse}人来过 丨 {fabulous}点赞
            </ZelvoText>
          </div>
          <Tappable
            class="-m-2 flex shrink-0 flex-col items-center gap-0.5 p-2 text-[11px] text-TextColor"
            onTap={() => withLogin(() => this.toggleFollow(), 'slide')}
          >
            <AssetImage
              src={isFollowed ? R.assetsImagesOrluneGuanzhu : R.assetsImagesOrluneUnGuanzhu}
              class="size-5"
            />
            {isFollowed ? '已关注' : '关注'}
          </Tappable>
        </div>
        <div class="mt-2 inline-flex items-center gap-2 rounded-full bg-[#ff8a001a] px-2.5 py-0.5 text-xs text-[#cf6200]">
          营业中
          {hasHours && (
            <>
              <div class="h-2.5 w-px bg-current opacity-50" />
              {start_time}-{end_time}
            </>
          )}
        </div>
      </>
    );
  }

  private address() {
    const { distance } = this.props.store.value ?? {};
    return (
      <div class="flex items-center gap-3">
        <div class="min-w-0 grow">
          <ZelvoText class="min-h-[1lh]" textColorType="title" fontSize={14} isBold maxLines={2}>
            {this.info?.shop_address}
          </ZelvoText>
          <ZelvoText class="min-h-[1lh]" textColorType="description" fontSize={12}>
            {distance}
          </ZelvoText>
        </div>
        <SmallButton label="导航" onTap={() => this.navigate()}>
          <AssetImage src={R.assetsImagesOrluneBlueLocation} class="size-5" />
        </SmallButton>
        <SmallButton label="联系商家" onTap={() => this.call()}>
          <svg viewBox="0 0 24 24" class="size-5 fill-none stroke-action stroke-2" stroke-linejoin="round">
            <path d="M5 3h4l2 5-2.5 2a12 12 0 0 0 5.5 5.5L16 13l5 2v4a2 2 0 0 1-2 2A16 16 0 0 1 3 5a2 2 0 0 1 2-2" />
          </svg>
        </SmallButton>
      </div>
    );
  }
}

interface SmallButtonProps {
  label: string;
  onTap: () => void;
  children: ComponentChildren;
}

const SmallButton = ({ label, onTap, children }: SmallButtonProps) => (
  <Tappable
    class="-mx-1.5 -my-2 flex shrink-0 flex-col items-center gap-1 px-1.5 py-2 text-[11px] text-TextColor"
    onTap={onTap}
  >
    {children}
    {label}
  </Tappable>
);
