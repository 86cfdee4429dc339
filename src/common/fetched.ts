import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { pageStack } from '@/toolkit/pageStack';

/**
 * Loads code that only a tap needs, so that its page starts without it:
 * `(await fetched(import('./scanToPay')))?.scanToPay()`. Returns undefined if the shopper has moved on meanwhile, or
 * after a failure, which shows a toast.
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
