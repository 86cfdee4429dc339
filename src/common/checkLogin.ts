import { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropLogin } from '@/core/login';

/** One thing alone may be refused for another reason. A login that isn't good for the user's own record has expired. */
export async function checkLogin() {
  const request = new MineInfoRequest();
  await request.getuserInfo();
  if (request.isLoginRefused) dropLogin();
}
