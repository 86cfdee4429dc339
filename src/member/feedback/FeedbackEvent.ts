/** The shopper has told the mall what he thinks. */
export class FeedbackEvent {}
