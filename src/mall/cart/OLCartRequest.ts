import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor } from '@/common/ask';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';
import { type Id, isObject } from '@/models/json';
import { OLCartModel } from './OLCartModel';

/** The cart on the server. */
export class OLCartRequest extends ZelvoBaseRequest {
  endpoint = 'cart';

  async getList() {
    await this.handle();
    return this.answer(OLCartModel);
  }

  /** Whether the goods are in the cart now; if not, a toast says why. */
  async addGoods(goods: { id?: Id; num: number; attr_id: Id[] }) {
    await this.setApiUrl('cart/add').setData(goods).handle();
    const data = this.getData();
    if (this.isSuccess() && isObject(data)) return true;
    const reason = isObject(data) && typeof data.data === 'string' && data.data;
    ZelvoBaseApp.showAndDismiss('normal', reason || this.getErrInfo());
    return false;
  }

  /** Whether the server has answered. */
  async deleteGoods(recIds: Id[]) {
    await this.setApiUrl('cart/delete').setData({ id: recIds }).handle();
    return this.hasAnswer;
  }

  /** Ticks these lines and no others. */
  async check(recIds: string[]) {
    await this.setApiUrl('cart/checked').setData({ rec_id: recIds }).handle();
    return this.isSuccess();
  }

  /** The checkout preview of the ticked lines, for the default address unless another one is given. A failure is told. */
  async flow(address_id?: string) {
    const data = { flow_type: 0, bs_id: 0, team_id: 0, t_id: '0', address_id };
    return (await askFor(CheckoutAnswer, 'flow', data, { quiet: true, toast: 'error' }))?.data;
  }
}
