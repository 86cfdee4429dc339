import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { change, isChanging } from '@/common/changes/change';
import { follow } from '@/common/changes/follow';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { WaitingView } from '@/common/WaitingView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { AppReturnEvent } from '@/core/appReturn';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { CouponUserReceiveRequest } from '@/member/cards/cardRequests';
import type { Id } from '@/models/json';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { CouponAvailableCouponsModel } from './CouponAvailableCouponsModel';
import { CouponTypeTiles } from './CouponTypeTiles';
import { isForUse, ZelvoCouponCenterItemCellView } from './ZelvoCouponCenterItemCellView';

class CouponAvailableCouponsRequest extends ZelvoPagedRequest<
  CouponAvailableCouponsModel,
  Params<'coupon_type'>
> {
  endpoint = 'coupon/available/coupons';
  protected model = CouponAvailableCouponsModel;
}

/** Fired when the shopper has claimed a coupon. */
class CouponEvent {
  constructor(readonly couponId: Id) {}
}

/** The coupon centre, where shoppers can claim coupons. */
export const ZelvoCouponCenterPages = view(() => new CouponCenterPagesState());

class CouponCenterPagesState extends ViewState {
  private type = 'good_coupon';
  private coupons = mallList(
    () => new CouponAvailableCouponsRequest({ token: ZelvoBaseApp.getToken(), coupon_type: this.type }),
    { id: (coupon) => coupon.coupon_id, covers: 'nothing', failure: '请求失败' },
  );

  override initState() {
    follow(this, CouponEvent, this.coupons);
    follow(this, AppReturnEvent, this.coupons);
    this.coupons.reload();
  }

  private choose = (type: string) => {
    const otherKind = type !== this.type;
    this.setState(() => (this.type = type));
    this.coupons.reload({ fromFirst: true, otherKind });
  };

  /**
   * Opens the app's main page, where the shopper can use their coupons. For a guest, opens the app's login page
   * instead.
   */
  private openApp = oneAtATime(async () => {
    const app = new ZelvoNativePagePlugin();
    if (ZelvoBaseApp.getToken()) app.gotoNativePageOpenType({ url: 'zelvoopen://app?open_type=main' });
    else await untilAppCovers(app.gotoNativeUserLoginPage().finally(() => this.coupons.refresh()));
  });

  private async receive({ coupon_id }: CouponAvailableCouponsModel) {
    const request = new CouponUserReceiveRequest({
      token: ZelvoBaseApp.getToken(),
      coupon_id: String(coupon_id),
    });
    const receiving = change(new CouponEvent(coupon_id), request, { quiet: true, failure: '请求失败' });
    this.setState();
    const isDone = await receiving;
    // The list is still reloading, so mark the coupon as claimed until the new rows have loaded.
    const shown = this.coupons.items.find((coupon) => coupon.coupon_id === coupon_id);
    this.setState(() => shown && (shown.whether_receive ||= !!isDone));
  }

  build() {
    return (
      <RowsView
        class="h-full bg-CommonBGColor"
        list={this.coupons}
        footer={listMoreFooter}
        row={(coupon) => (
          <ZelvoCouponCenterItemCellView
            key={coupon.coupon_id}
            couponAvailableCouponsModel={coupon}
            onTap={() =>
              !ZelvoBaseApp.getToken() || isForUse(coupon) ? this.openApp() : this.receive(coupon)
            }
            isBusy={isChanging(new CouponEvent(coupon.coupon_id))}
          />
        )}
        empty={<ZelvoNoDataView text={S.no_content_yet} onTap={() => this.coupons.reload()} />}
        waiting={<WaitingView />}
      >
        {/* `z-20` keeps this picture above the background of the coupon tabs, which extends behind the status bar. */}
        <Tappable
          class="relative z-20 px-2.5 pt-[calc(var(--spacing-safe-top)+10px)]"
          aria-label="我的优惠券"
          onTap={() => new ZelvoNativePagePlugin().gotoNativeMyWalletPage({ type: 'coupon' })}
        >
          <AssetImage
            src={R.assetsImagesIconQorbixIconQorbixCouponCenterAd}
            class="aspect-3/1 w-full rounded-[10px]"
          />
        </Tappable>
        <CouponTypeTiles type={this.type} onChoose={this.choose} />
      </RowsView>
    );
  }
}
