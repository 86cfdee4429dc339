import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { isObject } from '@/models/json';
import { ValueCardModel } from '@/models/ValueCardModel';

export class UserValuecardBindRequest extends ZelvoBaseRequest<
  Params<'value_card_sn' | 'value_card_password'>
> {
  endpoint = 'user/valuecard/bind';

  getValueCard() {
    const data = this.getData();
    return new ValueCardModel(isObject(data) ? data : {});
  }
}
