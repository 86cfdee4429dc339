import { pageStack } from '@/toolkit/pageStack';
import { ZelvoBaseApp } from './ZelvoBaseApp';

/**
 * Waits for code that is loaded only after a tap: `(await fetched(import('./scanToPay')))?.scanToPay()`. Returns
 * undefined if the shopper has moved on in the meantime. If the code can't be loaded, shows a toast and returns
 * undefined.
 */
export async function fetched<Code>(code: Promise<Code>): Promise<Code | undefined> {
  const tapped = pageStack.here;
  try {
    const ready = await ZelvoBaseApp.whileLoading(code);
    return (tapped?.isOnTop ?? true) ? ready : undefined;
  } catch (error) {
    console.error(error);
    ZelvoBaseApp.showAndDismiss('normal', '网络异常');
    return undefined;
  }
}
