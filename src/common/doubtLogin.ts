import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';

/** After a refusal: whoever is refused because his login has run out is led to the login by his next tap. */
export async function doubtLogin() {
  if (!ZelvoBaseApp.getToken()) return;
  const code = await import('./checkLogin').catch(console.error);
  await code?.checkLogin();
}
