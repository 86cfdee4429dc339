import { askFor } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { UserInfoModel } from '@/models/UserInfoModel';

/** Loads the signed-in shopper's profile from the mall. */
export const loadUser = () =>
  askFor(UserInfoModel, 'user', { token: ZelvoBaseApp.getToken() }, { quiet: true, failure: '请求失败' });
