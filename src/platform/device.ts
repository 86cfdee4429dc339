import { MethodChannel, NotImplementedError } from '@/host/MethodChannel';

const channel = new MethodChannel('com.zelvo.qorbix/device');

/** Timeout (ms) for a call to the app. It is long because the shopper might have to answer a permission request. */
const callTimeout = 30_000;

/** Calls a device function of the app, or `browser` if the app doesn't have this function. */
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
