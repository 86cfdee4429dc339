import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { loadUserIndex } from '../common/loadUserIndex';

/** Loads the account that the home page shows. A shopper whose login the mall refuses stays there as a guest. */
export async function loadHomeAccount() {
  if ((await loadUserIndex({ opensLogin: false })) || !ZelvoBaseApp.getToken()) return;
  const code = await import('./checkLogin').catch(console.error);
  await code?.checkLogin();
}
