import { int, strictRecord, truth } from '@/models/record';

/** Whether the mall itself has the goods or the store (`status` true), or the nearby stores have it. */
export class StoreGoodsIsFictitiousModel extends strictRecord({ code: int, status: truth }) {}
