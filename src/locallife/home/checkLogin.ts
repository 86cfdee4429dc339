import { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropIfExpired } from '@/common/dropIfExpired';

/** The account alone may be refused for another reason. */
export async function checkLogin() {
  const user = new MineInfoRequest();
  await user.getuserInfo();
  await dropIfExpired(user);
}
