import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoGenerateAlertDialog } from '@/kit/ZelvoGenerateAlertDialog';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { isObject } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { GiftCardBoundEvent, GiftcardOrderEvent } from './cardEvents';
import { GiftcardFlowDoneRequest } from './cardRequests';
import type { PickUpProps } from './GiftCardGoodsListPickUpBottomSheetView';
import { GiftCardRequest } from './GiftCardRequest';
import type { GiftcardUserBindedModel } from './GiftcardUserBindedModel';
import { giftsFor } from './giftsFor';
import { ZelvoGiftCardGoodsListCellView } from './ZelvoGiftCardGoodsListCellView';

interface GiftCardGoodsListPageProps {
  /** The gift card that the shopper has just added. If undefined, the card number comes from the launch object. */
  giftCardUserBindedModel?: GiftcardUserBindedModel;
}

/** The list of products that a gift card can be exchanged for. */
export const GiftCardGoodsListPage = view(() => new GiftCardGoodsListPageState());

class GiftCardGoodsListPageState extends ViewState<GiftCardGoodsListPageProps> {
  private cardNo = '';
  private goods = mallList(() => (this.cardNo ? giftsFor(this.cardNo) : undefined), {
    id: (goods) => goods.goods_id,
    covers: 'firstPage',
    failure: '请求失败',
  });

  override initState() {
    const { params } = ZelvoBaseApp.getBaseMap();
    this.cardNo =
      this.props.giftCardUserBindedModel?.gift_sn ??
      ZelvoModelDataParseUtil.parseString(isObject(params) ? params.card_no : undefined);
    this.goods.reload();
  }

  private showOrders() {
    pageStack.replaceAll(<pages.GiftCardMyPickUpOrderListPage />);
  }

  private askToUnbind = () => {
    const dialog = ZelvoGenerateAlertDialog.show({
      title: S.tips,
      content: S.should_unbind_gift_card,
      cancelText: S.cancel,
      confirmText: S.sure,
      onConfirm: async () => {
        const request = this.goods.items.length
          ? new GiftCardRequest('giftcard/unbind', this.cardNo)
          : call('giftcard/unbind', { token: ZelvoBaseApp.getToken() });
        if (!(await change(new GiftCardBoundEvent(this.cardNo), request, { failure: '请求失败' }))) return;
        ZelvoBaseApp.showAndDismiss('normal', S.unbind_succeed);
        dialog.close();
        await ZelvoBaseApp.pushWait();
        this.whenSeen(() => pageStack.replaceAll(<pages.GiftCardReceivePage />));
      },
    });
  };

  private pickUp: PickUpProps['onPickup'] = async (goods_id, address_id, stillValid) => {
    const request = new GiftcardFlowDoneRequest({
      token: ZelvoBaseApp.getToken(),
      card_no: this.cardNo,
      goods_id: String(goods_id),
      address_id,
    });
    const isPlaced = await change(new GiftcardOrderEvent(this.cardNo), request, {
      failure: '请求失败',
      stillValid,
      results: new Results(`查看${S.gift_card_my_pickup_orders}`, () => this.showOrders()),
    });
    if (!isPlaced) return;
    await ZelvoBaseApp.pushWait();
    this.whenSeen(() => this.showOrders());
  };

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString={S.gift_card_goods_list}
            actions={
              <Tappable
                class="max-w-24 px-2.5 py-2 text-center text-sm leading-tight"
                onTap={() => pageStack.push(<pages.GiftCardMyPickUpOrderListPage />)}
              >
                {S.gift_card_my_pickup_orders}
              </Tappable>
            }
          />
        }
        body={
          <div class="flex h-full flex-col">
            {this.buildHeader()}
            <RowsView
              class="grow"
              list={this.goods}
              footer={listMoreFooter}
              row={(goods) => (
                <ZelvoGiftCardGoodsListCellView
                  key={goods.goods_id}
                  giftCardGoodsModel={goods}
                  cardNo={this.cardNo}
                  onPickup={this.pickUp}
                />
              )}
              empty={<ZelvoNoDataView text={S.no_goods} onTap={() => this.goods.reload()} />}
            />
          </div>
        }
      />
    );
  }

  private buildHeader() {
    return (
      <div class="relative flex min-h-[min(50vw,30vh)] shrink-0 flex-col items-center">
        <AssetImage
          src={R.assetsImagesIconQorbixNormalIconPresentcardHeader}
          fit="fill"
          class="absolute inset-x-0 top-0 h-[calc(100%-22px)] w-full"
        />
        <AssetImage
          src={R.assetsImagesIconQorbixNormalIconPresentcardReceiveTitle}
          class="relative my-auto w-[min(70vw,42vh)]"
        />
        <div class="relative mx-2.5 flex min-h-11 min-w-60 items-center justify-between gap-3 rounded-[22px] bg-GoldenGiftCardNoBackground px-4 py-1 text-lg leading-tight text-white">
          <span class="min-w-0 wrap-anywhere">
            {S.card_number}
            <span class="inline-block">{this.cardNo}</span>
          </span>
          {this.cardNo && (
            <Tappable
              class="shrink-0 rounded-full bg-UnBindGiftCardBackground px-4 text-sm leading-6"
              onTap={() => withLogin(this.askToUnbind)}
            >
              {S.unbind}
            </Tappable>
          )}
        </div>
      </div>
    );
  }
}
