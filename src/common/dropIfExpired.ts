import type { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropLogin } from '@/core/login';
import { call } from './ask';

/**
 * Drops the login if the mall has refused to load the user's profile. The mall might be refusing all requests because
 * of a fault, so this function first sends a request that needs no login. If that request fails, too, the login is
 * kept.
 */
export async function dropIfExpired(user: MineInfoRequest) {
  if (!user.isLoginRefused) return;
  const openToGuests = await call('article/cat/list').handle({ token: '' });
  if (openToGuests.isSuccess() && user.isLoginRefused) dropLogin();
}
