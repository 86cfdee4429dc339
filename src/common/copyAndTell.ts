import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { copyText } from '@/platform/clipboard';
import { S } from '@/texts/S';

/** Puts a text on the clipboard and says so, if it worked. Call it inside the tap. */
export async function copyAndTell(text: string) {
  if (await copyText(text)) ZelvoBaseApp.showAndDismiss('success', S.successful_copy);
}
