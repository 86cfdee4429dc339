import { MethodChannel, NotImplementedError } from '@/host/MethodChannel';

const channel = new MethodChannel('com.zelvo.qorbix/device');

/** Asks the native app for a device function, and the browser where the app doesn't offer it. */
export async function askDevice<T>(method: string, argument: unknown, browser: () => Promise<T>): Promise<T> {
  try {
    return (await channel.invoke(method, argument)) as T;
  } catch (error) {
    if (error instanceof NotImplementedError) return browser();
    throw error;
  }
}
