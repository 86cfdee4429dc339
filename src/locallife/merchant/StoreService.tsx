import type { ComponentChildren, VNode } from 'preact';
import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askFor, call } from '@/common/ask';
import { asSeen } from '@/common/changes/asSeen';
import { change } from '@/common/changes/change';
import { follow } from '@/common/changes/follow';
import { Results } from '@/common/changes/Results';
import { LoadedView } from '@/common/LoadedView';
import { mallList } from '@/common/mallList';
import { followUser } from '@/common/onOtherUser';
import { RowsView } from '@/common/RowsView';
import { openLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { FailedView } from '@/kit/FailedView';
import { R } from '@/kit/R';
import { RoundUnderlineTabIndicator } from '@/kit/RoundUnderlineTabIndicator';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { EmptyView } from '@/locallife/common/EmptyView';
import { showPipInfoDialog } from '@/locallife/common/PipInfoDialog';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import type { PagedList } from '@/toolkit/PagedList';
import { RefreshController } from '@/toolkit/RefreshController';
import type { RefreshListProps } from '@/toolkit/RefreshList';
import { TabStrip } from '@/toolkit/TabStrip';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { BusinessWriteoffLogRequest, SellerPayLogRequest } from '../api/merchantRequests';
import { SellerUpvoiceModel, StoreWriteoffQrcodeModel } from '../models/merchantAnswers';
import { CollectionCode } from './CollectionCode';
import { PaymentAnnouncer } from './PaymentAnnouncer';

/** Fired when a voucher may have been redeemed. `change` also uses it to identify the voucher. */
class VoucherRedeemedEvent {
  constructor(readonly code: string) {}
}

/** Fired when payment announcements may have been turned on or off. */
class PaymentVoiceEvent {}

class BusinessOrderWriteoffRequest extends ZelvoBaseRequest<Params<'strkey'>> {
  endpoint = 'business/order/writeoff';
}

const tabs = [
  {
    label: '收款码',
    icon: R.assetsImagesOrluneShoukuanma,
    idleIcon: R.assetsImagesOrluneShoukuanmaGrey,
    records: '收款记录',
  },
  {
    label: '提货券',
    icon: R.assetsImagesOrluneSaoyisaoBlue,
    idleIcon: R.assetsImagesOrluneSaoyisaoGrey,
    records: '核销记录',
  },
];

/** The page where a merchant takes payments and redeems customers' vouchers. */
export const StoreService = view(() => new StoreServiceState());

class StoreServiceState extends ViewState {
  private tab = 0;
  private code = new Loaded(() =>
    askFor(StoreWriteoffQrcodeModel, 'store/writeoff/qrcode', {}, { toast: 'error' }),
  );
  private voice = new Loaded(() =>
    askFor(SellerUpvoiceModel, 'seller/upvoice', { type: 'get' }, { toast: 'error' }),
  );
  private payments = mallList(() => new SellerPayLogRequest(), { toast: 'error' });
  private redeemed = mallList(() => new BusinessWriteoffLogRequest(), { toast: 'error' });
  private announcer?: PaymentAnnouncer;
  private refresh = new RefreshController();

  override initState() {
    this.own(this.code.listen(() => this.announcePayments()));
    this.own(() => this.announcer?.close());
    this.redrawWith(this.voice);
    this.code.reload();
    this.voice.reload();
    // If the setting for announcements couldn't be loaded, it is reloaded together with the QR code.
    this.own(this.voice.comeWith(this.code));
    follow(this, PaymentVoiceEvent, this.voice);
    follow(this, VoucherRedeemedEvent, this.redeemed);
    for (const one of [this.voice, this.code]) followUser(this, one);
    this.payments.reload();
    this.redeemed.reload();
  }

  /** Switches the announcements to the store whose QR code is shown. */
  private announcePayments() {
    const { value } = this.code;
    const store = value && (value.data?.ru_id ?? '');
    if (store === this.announcer?.store) return;
    this.announcer?.close();
    this.announcer = store === undefined ? undefined : new PaymentAnnouncer(store);
  }

  /**
   * Turns the announcements on or off. The request toggles the setting, so it is sent only if the page shows the
   * current state.
   */
  private turnVoice = () => {
    const stillValid = asSeen(this.voice, () => this.voice.value?.status);
    change(new PaymentVoiceEvent(), call('seller/upvoice', { type: 'up' }), { stillValid, toast: 'error' });
  };

  private redeem = oneAtATime(() => untilAppCovers(this.scanVoucher()));

  private async scanVoucher() {
    const strkey = await new ZelvoNativePagePlugin().gotoNativeQrScanPage();
    if (!strkey || !this.mounted) return;
    const request = new BusinessOrderWriteoffRequest({ strkey });
    // If the response is lost, the records show whether the voucher was redeemed.
    const results = new Results('查看核销记录', () => this.redeemed.refresh());
    await change(new VoucherRedeemedEvent(strkey), request, { failure: null, results });
    if (!request.hasAnswer) return;
    const success = request.isSuccess();
    const title = success ? '核销成功' : request.getErrInfo();
    if (request.isLoginExpired) openLogin();
    // If the merchant has left the page, a toast shows the result, because the customer is still waiting for it.
    if (!this.isOnTop) return ZelvoBaseApp.showAndDismiss(success ? 'success' : 'error', title);
    await showPipInfoDialog({ success, title });
    this.after(success ? 500 : 0, () => this.redeemed.refresh());
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="商家服务" />}
        body={this.tab === 0 ? this.collecting() : this.redeeming()}
      />
    );
  }

  private collecting() {
    return this.records(
      this.payments,
      ({ user_picture, nick_name, price }, index) => (
        <CustomerRow key={index} picture={user_picture} name={nick_name} amount={price} />
      ),
      // The minimum height keeps the records below from moving when the QR code appears.
      <div class="mt-10 min-h-[313px]">
        <LoadedView of={this.code}>
          {({ data }) => (
            <CollectionCode code={data} isVoiceOn={this.voice.value?.status === 1} onVoice={this.turnVoice} />
          )}
        </LoadedView>
      </div>,
    );
  }

  private redeeming() {
    return this.records(
      this.redeemed,
      ({ user_picture, user_name, money_paid }, index) => (
        <CustomerRow key={index} picture={user_picture} name={user_name} amount={money_paid} />
      ),
      <Tappable
        class="flex flex-col items-center gap-3 py-9 text-lg font-bold text-TextRedColor"
        onTap={this.redeem}
      >
        <AssetImage src={R.assetsImagesOrluneHexiaoma} class="size-20" />
        去核销
      </Tappable>,
    );
  }

  /** Returns the content of a tab: the QR code or button (`action`), with the records below it. */
  private records<T>(list: PagedList<T>, row: RefreshListProps<T>['row'], action: ComponentChildren) {
    return (
      <RowsView
        class="h-full"
        controller={this.refresh}
        list={list}
        row={row}
        empty={
          <UnderHead>
            <EmptyView title="暂无内容" />
          </UnderHead>
        }
        failed={
          <UnderHead>
            <FailedView again={() => list.reload()} />
          </UnderHead>
        }
      >
        {this.head(action)}
      </RowsView>
    );
  }

  private head(action: ComponentChildren) {
    return (
      <>
        <TabStrip
          index={this.tab}
          onTap={(index) => this.setState(() => (this.tab = index))}
          labels={tabs.map(({ label, icon, idleIcon }, index) => (
            <div class="flex items-center gap-1.5 py-3.5">
              <AssetImage src={index === this.tab ? icon : idleIcon} class="size-5" />
              {label}
            </div>
          ))}
          class="mx-2.5 mt-2.5 rounded-[10px] bg-WhiteColor"
          tabClass="text-[15px] text-TextHintColor aria-selected:font-medium aria-selected:text-action"
          markClass={RoundUnderlineTabIndicator}
        />
        <div class="mx-2.5 mt-2.5 rounded-[10px] bg-WhiteColor">{action}</div>
        <div class="mx-2.5 mt-2.5 flex items-center gap-2 rounded-t-[10px] bg-WhiteColor px-[15px] py-3 text-[15px] text-TextBlackColor">
          <AssetImage src={R.assetsImagesOrluneIconXiaofeijilu} class="size-[18px]" />
          <span class="grow">{tabs[this.tab]!.records}</span>
          <AssetImage src={R.assetsImagesOrluneArrowRightGrey} class="size-3" />
        </div>
      </>
    );
  }
}

/** Shown instead of the rows if a tab has no records, or if they couldn't be loaded. */
const UnderHead = ({ children }: { children: VNode }) => (
  <div class="mx-2.5 mb-2.5 self-stretch rounded-b-[10px] bg-WhiteColor">{children}</div>
);

interface CustomerRowProps {
  picture?: string;
  name?: string;
  amount?: string;
}

const CustomerRow = ({ picture, name, amount = '' }: CustomerRowProps) => (
  <div class="mx-2.5 flex min-h-[50px] items-center gap-2.5 border-t border-hairline bg-WhiteColor px-[15px]">
    <ZelvoCacheNetImageView url={picture} class="size-[30px] rounded-full" />
    <ZelvoText class="min-w-0 grow" textColorType="description" fontSize={14} maxLines={1}>
      {name}
    </ZelvoText>
    <div class="text-[15px] text-TextRedColor">￥{amount}</div>
  </div>
);
