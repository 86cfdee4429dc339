import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { isObject } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';

export class UserAccountDepositRequest extends ZelvoBaseRequest<
  Params<'amount' | 'note' | 'payment_id' | 'account_id'>
> {
  endpoint = 'user/account/deposit';

  getAccountId() {
    return this.paymentValue('account_id');
  }

  getPaymentId() {
    return this.paymentValue('payment_id');
  }

  private paymentValue(key: string) {
    const data = this.getData();
    const payment = isObject(data) && data.payment;
    return ZelvoModelDataParseUtil.parseId(isObject(payment) && payment[key]);
  }
}
