import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { isObject, type JsonObject } from '@/models/json';

/**
 * Base class for paged requests in the nearby-stores edition. The rows are in `data` or `data.list`. An empty page
 * marks the end of the list.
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
