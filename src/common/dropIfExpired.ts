import type { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropLogin } from '@/core/login';
import { call } from './ask';

/**
 * Drops the login if the mall refuses to send the user's own record. Before that, a request that needs no login checks
 * that the mall isn't refusing everything because of a fault.
 */
export async function dropIfExpired(user: MineInfoRequest) {
  if (!user.isLoginRefused) return;
  const openToGuests = await call('article/cat/list').handle({ token: '' });
  if (openToGuests.isSuccess() && user.isLoginRefused) dropLogin();
}
