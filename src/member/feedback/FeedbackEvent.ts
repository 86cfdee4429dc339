/** The shopper has sent feedback. */
export class FeedbackEvent {}
