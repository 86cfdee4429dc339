import { stayFor } from '@/core/toSend';
import { Notifier } from '@/toolkit/Notifier';
import { repeatedTaps } from '@/toolkit/taps';
import { ZelvoBaseApp } from '../ZelvoBaseApp';
import type { PhotoUploads } from './PhotoUploads';

/**
 * A form with photos, which is sent after all of them have been uploaded. Pass `busy` to the form's `LockedFields`, so
 * that the fields are locked while the form is being submitted.
 */
export class PhotoForm {
  readonly busy = new Notifier(false);
  private uploads: PhotoUploads[];

  constructor(...uploads: PhotoUploads[]) {
    this.uploads = uploads;
  }

  /**
   * Waits until all photos have been uploaded, and then runs `send`, unless an upload has failed. If the shopper goes
   * back to the previous page in the meantime, the uploads are cancelled, and a toast says that nothing was submitted.
   * If they leave the module instead, it stays open until the form has been sent.
   */
  async submit(send: () => unknown) {
    if (this.busy.value) {
      repeatedTaps.value++;
      return;
    }
    this.busy.value = true;
    try {
      await stayFor(this.sendWithPhotos(send));
    } finally {
      this.busy.value = false;
    }
  }

  private async sendWithPhotos(send: () => unknown) {
    const uploaded = await Promise.all(this.uploads.map((one) => one.allUploaded()));
    if (!uploaded.includes(false)) await send();
    else if (this.uploads.some((one) => one.isLeft))
      ZelvoBaseApp.showAndDismiss('normal', '照片未上传完，没有提交');
  }
}
