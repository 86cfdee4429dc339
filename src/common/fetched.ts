import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';

/**
 * For what only a tap needs, so that the start of its page goes without it:
 * `(await fetched(import('./scanToPay')))?.scanToPay(this)`. A failure is told and gives nothing.
 */
export async function fetched<Code>(code: Promise<Code>): Promise<Code | undefined> {
  try {
    return await ZelvoBaseApp.whileLoading(code);
  } catch (error) {
    console.error(error);
    ZelvoBaseApp.showAndDismiss('normal', '网络异常');
    return undefined;
  }
}
