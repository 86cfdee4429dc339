import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor } from '@/common/ask';
import { UserInfoModel } from '@/models/UserInfoModel';

/** Loads the signed-in shopper's profile from the mall. */
export const loadUser = () =>
  askFor(UserInfoModel, 'user', { token: ZelvoBaseApp.getToken() }, { quiet: true, failure: '请求失败' });
