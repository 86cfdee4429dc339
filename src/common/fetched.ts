import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { pageStack } from '@/toolkit/pageStack';

/**
 * For what only a tap needs, so that the start of its page goes without it:
 * `(await fetched(import('./scanToPay')))?.scanToPay()`. A failure is told and gives nothing, and so does code that
 * comes when the shopper has gone on.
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
