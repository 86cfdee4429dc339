import type { JsonObject } from '@/models/json';
import { PaginationModel } from '@/models/PaginationModel';
import type { ModelOf } from '@/models/record';
import { ZelvoBaseRequest } from './ZelvoBaseRequest';

/** A request whose answer is a list of records. */
export abstract class ZelvoListRequest<
  Model,
  Parameters extends object = JsonObject,
> extends ZelvoBaseRequest<Parameters> {
  protected abstract model: ModelOf<Model>;
  protected readonly list: (Model | undefined)[] = [];

  /** The request's one list with the answer's entries: alone or, with `hasMore`, after the earlier ones. */
  getList({ hasMore = false } = {}) {
    if (!hasMore) this.list.length = 0;
    this.list.push(...this.read(this.getData()));
    return this.list;
  }

  protected read(data: unknown): (Model | undefined)[] {
    if (!Array.isArray(data)) return [];
    return data.map((entry) => (entry === null ? undefined : this.model.fromJson(entry)));
  }
}

interface Paged {
  pagination?: { page?: number; count?: number } | null;
}

/** A list that the mall gives page by page. */
export abstract class ZelvoPagedRequest<
  Model,
  Parameters extends object = JsonObject,
> extends ZelvoListRequest<Model, Parameters & Paged> {
  protected pageSize = 10;

  protected override defaults(): JsonObject {
    return { pagination: PaginationModel.createPagination({ count: this.pageSize }) };
  }

  /** The "pagination" that asks for what follows the entries read so far. */
  paginationMore() {
    const page = Math.round(this.list.length / this.pageSize) + 1;
    return PaginationModel.createPagination({ page, count: this.pageSize });
  }
}
