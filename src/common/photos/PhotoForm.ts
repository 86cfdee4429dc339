import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { Notifier } from '@/toolkit/Notifier';
import { vainTaps } from '@/toolkit/taps';
import type { PhotoUploads } from './PhotoUploads';

/** A form that is sent once its photos are there. Its `RestingFields` rest from the tap on. */
export class PhotoForm {
  readonly busy = new Notifier(false);
  private uploads: PhotoUploads[];

  constructor(...uploads: PhotoUploads[]) {
    this.uploads = uploads;
  }

  /**
   * Waits for the photos, then runs `send`; not when one of them has failed, which the shopper has been told. The module
   * stays until then. Photos end with their page, and who has left that hears that nothing was sent.
   */
  async submit(send: () => unknown) {
    if (this.busy.value) {
      vainTaps.value++;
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
    const areSent = await Promise.all(this.uploads.map((one) => one.areSent()));
    if (!areSent.includes(false)) await send();
    else if (this.uploads.some((one) => one.isLeft))
      ZelvoBaseApp.showAndDismiss('normal', '照片未上传完，没有提交');
  }
}
