import type { Id } from '@/models/json';

/** The shopper's invoice headers on the server are others now: this one, or one more, which goes by its tax number. */
export class InvoiceRefreshEvent {
  constructor(readonly header?: Id | string) {}
}
