/** The merchant's payments are announced aloud now, or no longer. */
export class PaymentVoiceEvent {}
