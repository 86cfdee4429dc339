import type { Id } from '@/models/json';

/** The shopper has another value card, or one has another value, as far as is known. */
export class ValueCardBoundEvent {
  constructor(readonly cardId?: Id) {}
}
