import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

/** Follows a store or, if the shopper already follows it, unfollows it. */
export class StoreAttentionRequest extends ZelvoBaseRequest<Params<'id'>> {
  endpoint = 'store/attention';

  /** Looks for the number of followers (`collnum`), because a successful response doesn't always contain a `code`. */
  override isSuccess() {
    return this.response?.data.collnum !== undefined;
  }
}
