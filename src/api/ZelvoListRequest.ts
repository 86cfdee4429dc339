import type { JsonObject } from '@/models/json';
import { PaginationModel } from '@/models/PaginationModel';
import { type ModelOf, recordsIn } from '@/models/record';
import type { PageOf } from '@/toolkit/PagedList';
import { ZelvoBaseRequest } from './ZelvoBaseRequest';

/** A request whose response is a list of records. */
export abstract class ZelvoListRequest<
  Model,
  Parameters extends object = JsonObject,
> extends ZelvoBaseRequest<Parameters> {
  protected abstract model: ModelOf<Model>;

  /** Returns the records in the response, or undefined after a failure. */
  getList(): Model[] | undefined {
    return this.readable((data) => this.read(data));
  }

  /** Returns the records in `data`. Override this if `data` isn't a list, but an object that contains the list. */
  protected read(data: unknown): Model[] {
    return recordsIn(data, this.model);
  }
}

interface Paged {
  pagination?: { page?: number; count?: number } | null;
}

/** A request for a list that is loaded page by page. To show such a list, use `mallList`. */
export abstract class ZelvoPagedRequest<
  Model,
  Parameters extends object = JsonObject,
> extends ZelvoListRequest<Model, Parameters & Paged> {
  protected pageSize = 10;
  protected page?: number;

  protected override defaults(): JsonObject {
    return this.pageParameters(this.page ?? 1);
  }

  /** Returns the parameters for loading one page of the list. The first page is 1. */
  protected pageParameters(page: number): JsonObject {
    return { pagination: PaginationModel.createPagination({ page, count: this.pageSize }) };
  }

  /** Returns whether another page follows the page that was just loaded. */
  protected hasMore(_rows: Model[]) {
    return this.getPaginated().more === 1;
  }

  /** Loads one page of the list. Returns undefined after a failure. */
  async getPage(page: number): Promise<PageOf<Model> | undefined> {
    this.page = page;
    await this.handle();
    const items = this.getList();
    return items && { items, more: this.hasMore(items) };
  }
}
