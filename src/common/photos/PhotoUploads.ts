import { stayFor } from '@/core/toSend';
import { compressPicture } from '@/platform/pictures';
import type { Lifetime } from '@/toolkit/Lifetime';
import { ZelvoBaseApp } from '../ZelvoBaseApp';

interface Sending<Sent> {
  /** JPEG quality of the uploaded copy (0 to 100). While the copy is too big, the quality is reduced by `step`. */
  quality?: number;
  step?: number;
  upload(copy: File, stop: AbortController): Promise<Sent | undefined>;
  /** Called with the result of the upload, or with undefined after a failure. */
  onEnd(sent?: Sent): void;
}

interface Purpose {
  /**
   * True if several photos can be uploaded at the same time. By default, a new photo cancels the upload of the previous
   * one.
   */
  many?: boolean;
  /**
   * The text of the toast that says that the photo wasn't saved, because the page closed during the upload. Set this
   * only for a photo that doesn't belong to a form, but is saved as soon as it has been uploaded.
   */
  unsent?: string;
}

/**
 * Uploads each photo of a form as soon as the shopper has chosen it. All uploads are cancelled when the page closes.
 * The result of a cancelled upload is ignored.
 */
export class PhotoUploads {
  private underWay = new Map<AbortController, Promise<boolean>>();
  private failures = 0;

  constructor(
    private lifetime: Lifetime,
    private purpose: Purpose = {},
  ) {
    lifetime.own(() => {
      if (purpose.unsent && this.underWay.size) ZelvoBaseApp.showAndDismiss('normal', purpose.unsent);
      this.giveUp();
    });
  }

  /**
   * Uploads a smaller copy of the picture. Returns false if the upload was cancelled or the phone can't read the
   * picture. The shopper can then choose another picture.
   */
  async send<Sent>(picture: File, sending: Sending<Sent>) {
    if (this.lifetime.ended) return false;
    if (!this.purpose.many) this.giveUp();
    const stop = new AbortController();
    const ended = this.work(picture, sending, stop);
    this.underWay.set(stop, ended);
    // If the shopper leaves the module, it stays open until the photo has been uploaded. For the photos of a form,
    // `PhotoForm` takes care of this.
    return this.purpose.unsent ? stayFor(ended) : ended;
  }

  private async work<Sent>(
    picture: File,
    { upload, onEnd, ...compression }: Sending<Sent>,
    stop: AbortController,
  ) {
    const copy = await compressPicture(picture, compression).catch(() => undefined);
    if (!this.underWay.has(stop)) return false;
    const sent = copy && (await upload(copy, stop).catch(() => undefined));
    if (!this.underWay.delete(stop)) return false;
    if (!sent) this.failures++;
    onEnd(sent);
    return !!copy;
  }

  /** True once the page has closed. */
  get isLeft() {
    return this.lifetime.ended;
  }

  giveUp() {
    for (const stop of this.underWay.keys()) stop.abort();
    this.underWay.clear();
  }

  /**
   * Waits until all uploads have ended. Returns false if an upload has failed in the meantime, or if the page has
   * closed.
   */
  async allUploaded() {
    const { failures } = this;
    while (this.underWay.size) await ZelvoBaseApp.whileLoading(Promise.all(this.underWay.values()));
    return failures === this.failures && !this.isLeft;
  }
}
