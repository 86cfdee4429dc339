import { UserInfoModel } from '@/models/UserInfoModel';

/** The signed-in user's record, as far as the host or the mall has told it. */
export const UserInfoManager = {
  userInfoModel: undefined as UserInfoModel | undefined,

  setupUserInfoWithMap(map: Record<string, unknown>) {
    UserInfoManager.userInfoModel = UserInfoModel.fromJson(map);
  },
};
