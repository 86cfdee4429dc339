import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { copyText } from '@/platform/clipboard';
import { S } from '@/texts/S';

/**
 * Copies text to the clipboard and shows a toast with the result. Call this directly in a tap handler, because browsers
 * can refuse to copy at any other time.
 */
export async function copyAndTell(text: string, done = S.successful_copy) {
  if (await copyText(text)) ZelvoBaseApp.showAndDismiss('success', done);
  else ZelvoBaseApp.showAndDismiss('error', '复制失败');
}
