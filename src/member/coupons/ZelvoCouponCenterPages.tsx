import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { send } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { appLeft } from '@/common/payment/appLeft';
import { WaitingView } from '@/common/WaitingView';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { FailedView } from '@/kit/FailedView';
import { R } from '@/kit/R';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { CouponUserReceiveRequest } from '@/member/cards/cardRequests';
import type { CouponAvailableCouponsModel } from '@/models/CouponAvailableCouponsModel';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { RefreshList } from '@/toolkit/RefreshList';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { CouponAvailableCouponsRequest } from './CouponAvailableCouponsRequest';
import { CouponTypeTiles } from './CouponTypeTiles';
import { isForUse, ZelvoCouponCenterItemCellView } from './ZelvoCouponCenterItemCellView';

/** Where shoppers get coupons. */
export const ZelvoCouponCenterPages = view(() => new CouponCenterPagesState());

class CouponCenterPagesState extends ViewState {
  private type = 'good_coupon';
  private coupons = mallList(
    () => new CouponAvailableCouponsRequest({ token: ZelvoBaseApp.getToken(), coupon_type: this.type }),
    { id: (coupon) => coupon.coupon_id, covers: 'nothing', failure: '请求失败' },
  );
  /** The coupon that is on its way to the shopper. */
  private received?: CouponAvailableCouponsModel;

  override initState() {
    this.coupons.reload();
  }

  private choose = (type: string) => {
    const otherKind = type !== this.type;
    this.setState(() => (this.type = type));
    this.coupons.reload({ fromFirst: true, otherKind });
  };

  private take = oneAtATime(async (coupon: CouponAvailableCouponsModel) => {
    const app = new ZelvoNativePagePlugin();
    if (!ZelvoBaseApp.getToken())
      await appLeft(app.gotoNativeUserLoginPage().finally(() => this.coupons.refresh()));
    else if (isForUse(coupon)) app.gotoNativePageOpenType({ url: 'zelvoopen://app?open_type=main' });
    else await this.receive(coupon);
  });

  private async receive(coupon: CouponAvailableCouponsModel) {
    this.setState(() => (this.received = coupon));
    const request = new CouponUserReceiveRequest({
      token: ZelvoBaseApp.getToken(),
      coupon_id: String(coupon.coupon_id),
    });
    const isDone = await send(request, { quiet: true, failure: '请求失败' });
    this.setState(() => {
      this.received = undefined;
      // To load anew would take the shopper back to the first page.
      coupon.whether_receive ||= !!isDone;
    });
    // Without an answer, the list tells whether it was received.
    if (!request.hasAnswer) this.coupons.refresh();
  }

  build() {
    const again = () => this.coupons.reload();
    return (
      <RefreshList
        class="h-full bg-CommonBGColor"
        list={this.coupons}
        footer={listMoreFooter}
        row={(coupon) => (
          <ZelvoCouponCenterItemCellView
            key={coupon.coupon_id}
            couponAvailableCouponsModel={coupon}
            onTap={() => this.take(coupon)}
            isBusy={coupon === this.received}
          />
        )}
        empty={<ZelvoNoDataView text={S.no_content_yet} onTap={again} />}
        failed={<FailedView again={again} />}
        waiting={<WaitingView />}
      >
        {/* Scrolls away over the ground that the tiles bring along for the status bar. */}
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
      </RefreshList>
    );
  }
}
