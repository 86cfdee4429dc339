import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { copyText } from '@/platform/clipboard';
import { S } from '@/texts/S';

/** Puts a text on the clipboard and says how that went. Call it inside the tap. */
export async function copyAndTell(text: string, done = S.successful_copy) {
  if (await copyText(text)) ZelvoBaseApp.showAndDismiss('success', done);
  else ZelvoBaseApp.showAndDismiss('error', '复制失败');
}
