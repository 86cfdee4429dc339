import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import type { JsonObject } from '@/models/json';

/**
 * A request for a paged list in the barter edition. It doesn't check which page is the last one: whenever the shopper
 * reaches the bottom of the list, the next page is requested, even if the previous page was empty.
 */
export abstract class BarterPagedRequest<Model, Parameters extends object> extends ZelvoPagedRequest<
  Model,
  Parameters
> {
  protected override pageParameters(page: number): JsonObject {
    return { page, token: this.initToken() };
  }

  protected override hasMore() {
    return true;
  }

  /** Throws if the data isn't an array, so that the response counts as a failure and not as an empty list. */
  protected override read(data: unknown) {
    return (data as unknown[]).map((row) => this.model.fromJson(row));
  }
}
