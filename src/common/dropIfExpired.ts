import type { MineInfoRequest } from '@/api/MineInfoRequest';
import { dropLogin } from '@/core/login';
import { call } from './ask';

/** A login that isn't good for the user's own record has expired, unless the mall is in trouble: it refuses guests too then. */
export async function dropIfExpired(user: MineInfoRequest) {
  if (!user.isLoginRefused) return;
  const openToGuests = await call('article/cat/list').handle({ token: '' });
  if (openToGuests.isSuccess() && user.isLoginRefused) dropLogin();
}
