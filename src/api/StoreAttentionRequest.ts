import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

/** Follows a store or, if the shopper already follows it, unfollows it. */
export class StoreAttentionRequest extends ZelvoBaseRequest<Params<'id'>> {
  endpoint = 'store/attention';

  /** Checks for the number of followers, because this endpoint doesn't always send the usual code. */
  override isSuccess() {
    return this.response?.data.collnum !== undefined;
  }
}
