export class FeedbackEvent {}
