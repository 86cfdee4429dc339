import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import type { JsonObject } from '@/models/json';

/**
 * A request for a list in the barter edition. It sends only the page number and the login token, and no answer says
 * whether it was the last page.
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

  /** Throws if the data isn't a list: that counts as a failure, not as an empty list. */
  protected override read(data: unknown) {
    return (data as unknown[]).map((row) => this.model.fromJson(row));
  }
}
