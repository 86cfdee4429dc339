import { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropLogin } from '@/core/login';

/** The account alone may be out of reach for a moment. A login that isn't good for the user's own record has expired. */
export async function checkLogin() {
  const request = new MineInfoRequest();
  await request.getuserInfo();
  if (request.isLoginRefused) dropLogin();
}
