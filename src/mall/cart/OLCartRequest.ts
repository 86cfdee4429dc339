import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askFor, call, silently } from '@/common/ask';
import { change } from '@/common/changes/change';
import { save } from '@/common/changes/save';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';
import { type Id, isObject } from '@/models/json';
import { CartUpdateRequest, OLAddShopCartSuccess } from './cartRequests';
import { OLCartModel } from './OLCartModel';

class CartAddRequest extends ZelvoBaseRequest {
  endpoint = 'cart/add';

  override isSuccess() {
    return super.isSuccess() && isObject(this.getData());
  }

  override getErrInfo() {
    const data = this.getData();
    return (isObject(data) && typeof data.data === 'string' && data.data) || super.getErrInfo();
  }
}

/** Updates the cart in the mall, and returns whether that succeeded. The shopper can keep using the page meanwhile. */
const set = async (request: ZelvoBaseRequest, name: string, failure: string | null = '请求失败') =>
  !!(await save(new OLAddShopCartSuccess(), request, { name, failure, letsTaps: true }));

/** Requests for the shopper's cart. If a request fails, the method returns undefined or false. */
export class OLCartRequest {
  getList() {
    return askFor(OLCartModel, 'cart', {}, silently);
  }

  addGoods(goods: { id?: Id; num: number; attr_id: Id[] }) {
    return change(new OLAddShopCartSuccess(goods.id), new CartAddRequest(goods), { letsTaps: true });
  }

  updateNumber(id: Id | undefined, amount: number) {
    return set(new CartUpdateRequest({ id, amount }), `number of ${id}`);
  }

  deleteGoods(id: Id[]) {
    return set(call('cart/delete', { id }), `without ${id}`);
  }

  /** Ticks the lines with these ids, and unticks all others. */
  check(rec_id: string[]) {
    return set(call('cart/checked', { rec_id }), 'ticks', null);
  }

  /**
   * Returns the checkout preview for the ticked lines. Without `address_id`, the mall uses the default address. After a
   * failure, shows a toast and returns undefined.
   */
  async flow(address_id?: string) {
    const data = { flow_type: 0, bs_id: 0, team_id: 0, t_id: '0', address_id };
    return (await askFor(CheckoutAnswer, 'flow', data, { quiet: true, toast: 'error' }))?.data;
  }
}
