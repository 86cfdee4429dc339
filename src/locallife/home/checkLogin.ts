import { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropIfExpired } from '@/common/dropIfExpired';

/** Drops the login if it has really expired: the account may have failed to load for another reason. */
export async function checkLogin() {
  const user = new MineInfoRequest();
  await user.getuserInfo();
  await dropIfExpired(user);
}
