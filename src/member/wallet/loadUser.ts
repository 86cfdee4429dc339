import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor } from '@/common/ask';
import { UserInfoModel } from '@/models/UserInfoModel';

/** The signed-in user as the mall knows him now. */
export const loadUser = () =>
  askFor(UserInfoModel, 'user', { token: ZelvoBaseApp.getToken() }, { quiet: true, failure: '请求失败' });
