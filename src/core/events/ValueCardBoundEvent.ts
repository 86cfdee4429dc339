/** The shopper has another value card, as far as is known. */
export class ValueCardBoundEvent {}
