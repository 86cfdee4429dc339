import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import type { JsonObject } from '@/models/json';

/** The edition's lists take the page's number and the login token, and never say that they have ended. */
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

  /** What is no list is unreadable here, not an empty one. */
  protected override read(data: unknown) {
    return (data as unknown[]).map((row) => this.model.fromJson(row));
  }
}
