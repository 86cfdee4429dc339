import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

/** Follows a store or, if the shopper already follows it, unfollows it. */
export class StoreAttentionRequest extends ZelvoBaseRequest<Params<'id'>> {
  endpoint = 'store/attention';

  /** Returns whether the answer contains the number of followers: this endpoint may leave out the usual code. */
  override isSuccess() {
    return this.response?.data.collnum !== undefined;
  }
}
