import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { isObject } from '@/models/json';
import { PaymentModel } from '@/models/PaymentModel';
import { list } from '@/models/record';

export class ShopPaymentRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'shop/payment';

  getList() {
    const data = this.getData();
    return list(PaymentModel).lenient(isObject(data) && data.payment, 'payment');
  }
}
