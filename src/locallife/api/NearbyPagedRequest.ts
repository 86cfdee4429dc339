import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { isObject, type JsonObject } from '@/models/json';

/**
 * A list of the edition: it is asked for by "page" and "size", its rows are the answer's data or lie there under
 * "list", and where it ends shows only in a page without rows.
 */
export abstract class NearbyPagedRequest<
  Model,
  Parameters extends object = JsonObject,
> extends ZelvoPagedRequest<Model, Parameters> {
  protected override pageParameters(page: number): JsonObject {
    return { page, size: this.pageSize };
  }

  protected override hasMore(rows: Model[]) {
    return rows.length > 0;
  }

  protected override read(data: unknown) {
    return super.read(isObject(data) ? data.list : data);
  }
}
