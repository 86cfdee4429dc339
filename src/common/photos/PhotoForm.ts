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

  /** Waits for the photos, then runs `send`; not when one of them has failed, which the shopper has been told. */
  async submit(send: () => unknown) {
    if (this.busy.value) {
      vainTaps.value++;
      return;
    }
    this.busy.value = true;
    try {
      const areSent = await Promise.all(this.uploads.map((one) => one.areSent()));
      if (!areSent.includes(false)) await send();
    } finally {
      this.busy.value = false;
    }
  }
}
