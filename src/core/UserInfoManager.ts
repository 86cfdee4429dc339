import { UserInfoModel } from '@/models/UserInfoModel';

/** The signed-in user's record, as the app sends it at startup and after a login on its own page. */
export const UserInfoManager = {
  userInfoModel: undefined as UserInfoModel | undefined,

  setupUserInfoWithMap(map: Record<string, unknown>) {
    UserInfoManager.userInfoModel = UserInfoModel.fromJson(map);
  },
};
