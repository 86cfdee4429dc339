import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { loadUserIndex } from '../common/loadUserIndex';

/** Loads the account for the home page. If the login has expired, the shopper stays on the page as a guest. */
export async function loadHomeAccount() {
  if ((await loadUserIndex({ opensLogin: false })) || !ZelvoBaseApp.getToken()) return;
  const code = await import('./checkLogin').catch(console.error);
  await code?.checkLogin();
}
