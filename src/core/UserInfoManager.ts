import { UserInfoModel } from '@/models/UserInfoModel';

/**
 * The signed-in user's record from the app. The app sends it at startup, and after a login on the app's own login page.
 */
export const UserInfoManager = {
  userInfoModel: undefined as UserInfoModel | undefined,

  setupUserInfoWithMap(map: Record<string, unknown>) {
    UserInfoManager.userInfoModel = UserInfoModel.fromJson(map);
  },
};
