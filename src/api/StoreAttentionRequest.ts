import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

/** Follows a store or, when it is followed already, no longer. */
export class StoreAttentionRequest extends ZelvoBaseRequest<Params<'id'>> {
  endpoint = 'store/attention';

  /** This answer needs no code: it tells how many follow the store now. */
  override isSuccess() {
    return this.response?.data.collnum !== undefined;
  }
}
