import { AddressListRequests } from '@/api/AddressListRequests';
import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askBy } from '@/common/ask';
import { change } from '@/common/changes/change';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { ZelvoGenerateAlertDialog } from '@/kit/ZelvoGenerateAlertDialog';
import { OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import type { Id } from '@/models/json';
import { PhotoModel } from '@/models/PhotoModel';
import { id, int, keys, lenientRecord, real, text } from '@/models/record';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import type { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';

/** The new cart line in the response to a `CartCreateRequest`. */
class CartCreateModel extends lenientRecord({
  rec_id: id,
  rec_type: text,
  goods_id: id,
  ...keys(text, 'goods_sn goods_name'),
  ...keys(real, 'goods_price market_price'),
  ...keys(text, 'formated_goods_price formated_market_price'),
  goods_number: int,
  ...keys(text, 'goods_attr_id goods_attr subtotal'),
  img: PhotoModel,
}) {}

class CartCreateRequest extends ZelvoBaseRequest<Params<'goods_id' | 'number' | 'spec' | 'object_id'>> {
  endpoint = 'cart/create';

  getResult() {
    return CartCreateModel.fromJson(this.getData());
  }
}

const general = ['GENERAL_GOODS', 'PROMOTE_GOODS', 'MOBILEBUY_GOODS'];
/** For products of these types, "add to cart" also opens the order page, as Buy Now does. */
const ordered = ['GROUPBUY_GOODS', 'SPIKE_GOODS'];

/** Adds the product chosen in the `ZelvoSpecificationView` to the cart. For Buy Now, also opens the order page. */
export class ZelvoGoodsToBalanceManager {
  private addressId: Id = 0;
  private recId = '';

  constructor(private manager: ZelvoGoodsDetailDataManager) {}

  /** Handles a tap on the confirm button of the `ZelvoSpecificationView`. Returns whether that sheet can close. */
  async toBalance(number: number, isBuyNow: boolean) {
    const type = this.manager.goodsBasicInfo?.activity_type ?? '';
    if (![...general, ...ordered, 'TEAMBUY_GOODS'].includes(type)) return false;
    if (isBuyNow && !(await this.checkAddress())) return false;
    // Buy Now doesn't support this type of product yet.
    if (isBuyNow && type === 'TEAMBUY_GOODS') return false;
    if (!(await this.cartCreate(number, ordered.includes(type)))) return false;
    if (!isBuyNow && !ordered.includes(type)) return true;
    const { recId, addressId } = this;
    await pageStack.push(<pages.ZelvoSubmitOrderPage recId={recId} addressId={addressId} isBuyNow />).closed;
    return true;
  }

  private async checkAddress() {
    if (this.addressId) return true;
    const request = new AddressListRequests();
    const addresses = await askBy(request, () => request.getList(), { failure: '请求失败' });
    if (!addresses) return false;
    const address = addresses.findLast((one) => one.default_address) ?? addresses[0];
    this.addressId = address?.address_id ?? 0;
    if (!address) this.askForAddress();
    return !!address;
  }

  private askForAddress() {
    const dialog = ZelvoGenerateAlertDialog.show({
      title: S.tips,
      content: '您还没有收货地址，是否立即添加？',
      cancelText: S.cancel,
      confirmText: S.sure,
      onConfirm: async () => {
        dialog.close();
        const chosen = await new ZelvoNativePagePlugin().gotoAddressListPage().catch(() => undefined);
        if (chosen) this.addressId = ZelvoModelDataParseUtil.parseId(chosen.address_id);
      },
    });
  }

  private async cartCreate(number: number, withObject: boolean) {
    if (this.recId) return true;
    const { goodsBasicInfo, goodsExtraInfo, specificationManager } = this.manager;
    const thing = new OLAddShopCartSuccess(goodsBasicInfo?.goods_id);
    const wanted = new CartCreateRequest({
      goods_id: goodsBasicInfo?.goods_id,
      number,
      spec: specificationManager?.specifications.flatMap(({ selectedId }) => selectedId ?? []) ?? [],
      object_id: withObject ? goodsExtraInfo?.object_id : undefined,
    });
    const made = await change(thing, wanted, { failure: '请求失败' });
    if (!made) return false;
    this.recId = String(made.getResult().rec_id ?? '');
    ZelvoBaseApp.showAndDismiss('normal', '已加入购物车');
    return true;
  }
}
