import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { loadUserIndex } from '../common/loadUserIndex';

/** Asks for the account that the home page shows. Who learns there that his login has expired can sign in again. */
export async function renewAccount() {
  if ((await loadUserIndex()) || !ZelvoBaseApp.getToken()) return;
  const code = await import('./checkLogin').catch(console.error);
  await code?.checkLogin();
}
