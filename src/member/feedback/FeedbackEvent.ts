/** Fired when the shopper has sent feedback. */
export class FeedbackEvent {}
