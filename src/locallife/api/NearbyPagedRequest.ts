import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { isObject, type JsonObject } from '@/models/json';

/** A paged list of the nearby-stores edition. Its rows are in `data` or `data.list`, and it ends with an empty page. */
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
