/*
 * Loads the types of feedback as a list of models, without parameters of its own.
 */
import { FeedbackTypeModel } from '@/models/FeedbackTypeModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoListRequest } from './ZelvoListRequest';

export class FeedbackTypeRequest extends ZelvoListRequest<FeedbackTypeModel, Params<never>> {
  endpoint = 'feedback/type';
  protected model = FeedbackTypeModel;
}
