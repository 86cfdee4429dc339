import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class UserTaskRegisterRewardReceiveRequests extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user/task/registerReward/receive';
}

export class UserNotificationSummaryRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user/notification/summary';
}

export class FeedbackCreateRequest extends ZelvoBaseRequest<Params<'object_type' | 'content' | 'contact'>> {
  endpoint = 'feedback/create';
}

export class ShopHelpPrivacyRequest extends ZelvoBaseRequest {
  endpoint = 'shop/help/privacy';
}
