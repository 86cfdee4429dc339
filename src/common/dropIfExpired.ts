import type { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropLogin } from '@/core/login';
import { call } from './ask';

/**
 * Drops the login if the mall has refused the request for the user's data. The mall might be refusing all requests
 * because of a fault. So this function first sends a request that needs no login, and keeps the login if that fails
 * too.
 */
export async function dropIfExpired(user: MineInfoRequest) {
  if (!user.isLoginRefused) return;
  const openToGuests = await call('article/cat/list').handle({ token: '' });
  if (openToGuests.isSuccess() && user.isLoginRefused) dropLogin();
}
