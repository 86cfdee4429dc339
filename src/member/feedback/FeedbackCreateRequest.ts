import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';

export class FeedbackCreateRequest extends ZelvoBaseRequest<Params<'object_type' | 'content' | 'contact'>> {
  endpoint = 'feedback/create';
}
