import type { Id } from '@/models/json';

/** The shopper's address book on the server holds something else now: this address, or one more. */
export class AddressRefreshEvent {
  constructor(readonly addressId?: Id | string) {}
}
