import { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropIfExpired } from '@/common/dropIfExpired';

/** Checks whether the account failed to load because the login has expired. If so, signs the shopper out. */
export async function checkLogin() {
  const user = new MineInfoRequest();
  await user.getuserInfo();
  await dropIfExpired(user);
}
