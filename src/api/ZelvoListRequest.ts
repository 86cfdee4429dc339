import type { JsonObject } from '@/models/json';
import { PaginationModel } from '@/models/PaginationModel';
import { type ModelOf, recordsIn } from '@/models/record';
import type { PageOf } from '@/toolkit/PagedList';
import { ZelvoBaseRequest } from './ZelvoBaseRequest';

/** A request whose answer is a list of records. */
export abstract class ZelvoListRequest<
  Model,
  Parameters extends object = JsonObject,
> extends ZelvoBaseRequest<Parameters> {
  protected abstract model: ModelOf<Model>;

  /** The answer's records; none after a failure. */
  getList(): Model[] | undefined {
    return this.readable((data) => this.read(data));
  }

  /** Finds the list in the answer's data. */
  protected read(data: unknown): Model[] {
    return recordsIn(data, this.model);
  }
}

interface Paged {
  pagination?: { page?: number; count?: number } | null;
}

/** A list that the mall gives page by page; `mallList` makes the rows of a page's list of it. */
export abstract class ZelvoPagedRequest<
  Model,
  Parameters extends object = JsonObject,
> extends ZelvoListRequest<Model, Parameters & Paged> {
  protected pageSize = 10;
  protected page?: number;

  protected override defaults(): JsonObject {
    return this.pageParameters(this.page ?? 1);
  }

  /** What asks for a page, from 1 on. */
  protected pageParameters(page: number): JsonObject {
    return { pagination: PaginationModel.createPagination({ page, count: this.pageSize }) };
  }

  /** Whether further pages exist after this one. */
  protected hasMore(_rows: Model[]) {
    return this.getPaginated().more === 1;
  }

  /** One page; nothing after a failure. */
  async getPage(page: number): Promise<PageOf<Model> | undefined> {
    this.page = page;
    await this.handle();
    const items = this.getList();
    return items && { items, more: this.hasMore(items) };
  }
}
