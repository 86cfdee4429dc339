import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoListRequest } from '@/api/ZelvoListRequest';
import { FeedbackTypeModel } from '@/models/FeedbackTypeModel';

export class FeedbackTypeRequest extends ZelvoListRequest<FeedbackTypeModel, Params<never>> {
  endpoint = 'feedback/type';
  protected model = FeedbackTypeModel;
}
