import { MethodChannel, NotImplementedError } from '@/host/MethodChannel';

const channel = new MethodChannel('com.zelvo.qorbix/device');

/** So long (ms) the app may take, with a question of the phone's to the user. Pages wait for what it answers. */
const callTimeout = 30_000;

/** Asks the native app for a device function, and the browser where the app doesn't offer it. */
export async function askDevice<T>(method: string, argument: unknown, browser: () => Promise<T>): Promise<T> {
  const late = new Promise<never>((_, fail) =>
    setTimeout(() => fail(new Error(`The app doesn't answer "${method}"`)), callTimeout),
  );
  try {
    return (await Promise.race([channel.invoke(method, argument), late])) as T;
  } catch (error) {
    if (error instanceof NotImplementedError) return browser();
    throw error;
  }
}
