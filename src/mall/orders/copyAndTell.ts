import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { copyText } from '@/platform/clipboard';
import { S } from '@/texts/S';

/** Copies a text and shows a toast with the result. Call it directly in a tap handler, or the browser may refuse. */
export async function copyAndTell(text: string, done = S.successful_copy) {
  if (await copyText(text)) ZelvoBaseApp.showAndDismiss('success', done);
  else ZelvoBaseApp.showAndDismiss('error', '复制失败');
}
