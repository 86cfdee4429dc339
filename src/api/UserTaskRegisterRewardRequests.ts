/*
 * Asks for the reward for registering, without parameters of its own; `getUserTask` turns the
 * response's data into a model.
 */
import { UserTaskRegisterRewardModel } from '@/models/UserTaskRegisterRewardModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class UserTaskRegisterRewardRequests extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user/task/registerReward';

  getUserTask() {
    return UserTaskRegisterRewardModel.fromJson(this.getData());
  }
}
