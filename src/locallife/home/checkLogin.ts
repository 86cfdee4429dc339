import { MineInfoRequest } from '@/api/MineInfoRequest';
import { call } from '@/common/ask';
import { dropLogin } from '@/core/login';

/**
 * The account alone may be refused for another reason, and a mall in trouble refuses guests as well. A login that isn't
 * good for the user's own record has expired.
 */
export async function checkLogin() {
  const request = new MineInfoRequest();
  await request.getuserInfo();
  if (!request.isLoginRefused) return;
  const openToGuests = await call('article/cat/list', {}, '').handle();
  if (openToGuests.isSuccess() && request.isLoginRefused) dropLogin();
}
