/*
 * Sends a gift card's number and password; `getDetail` then turns the data of the response into a
 * model.
 */
import { GiftcardUserBindedModel } from '@/models/GiftcardUserBindedModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class GiftcardUserReceiveRequest extends ZelvoBaseRequest<Params<'card_no' | 'password'>> {
  endpoint = 'giftcard/user/receive';

  getDetail() {
    return GiftcardUserBindedModel.fromJson(this.getData());
  }
}
