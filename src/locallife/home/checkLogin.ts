import { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropIfExpired } from '@/common/dropIfExpired';

/** Checks whether the account failed to load because the login has expired. If so, drops the login. */
export async function checkLogin() {
  const user = new MineInfoRequest();
  await user.getuserInfo();
  await dropIfExpired(user);
}
