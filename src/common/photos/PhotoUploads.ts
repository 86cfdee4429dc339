import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { compressPicture } from '@/platform/pictures';
import type { Lifetime } from '@/toolkit/Lifetime';

interface Sending<Sent> {
  /** How good the copy is (of 100), and the steps in which that falls while it is too big. */
  quality?: number;
  step?: number;
  upload(copy: File, stop: AbortController): Promise<Sent | undefined>;
  /** Gets what the upload gave; nothing after a failure. */
  onEnd(sent?: Sent): void;
}

interface Purpose {
  /** Each photo counts; else one chosen anew takes the place of the one that is still on its way. */
  many?: boolean;
  /** For a photo that needs no form: the module stays for it, and who leaves its page too early reads this. */
  unsent?: string;
}

/**
 * The photos that a form has on their way, each from the moment it is chosen. One that is given up changes nothing
 * any more; so are all when the page goes.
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

  /** Sends a smaller copy. False: it has been given up, or this phone can't read it, and another may be chosen. */
  async send<Sent>(picture: File, sending: Sending<Sent>) {
    if (this.lifetime.ended) return false;
    if (!this.purpose.many) this.giveUp();
    const stop = new AbortController();
    const ended = this.work(picture, sending, stop);
    this.underWay.set(stop, ended);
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

  /** Its page is gone. */
  get isLeft() {
    return this.lifetime.ended;
  }

  giveUp() {
    for (const stop of this.underWay.keys()) stop.abort();
    this.underWay.clear();
  }

  /**
   * For a form that is about to be sent: waits for the photos on their way. False: one of them has failed, which the
   * shopper has been told, or the page is gone.
   */
  async areSent() {
    const { failures } = this;
    while (this.underWay.size) await ZelvoBaseApp.whileLoading(Promise.all(this.underWay.values()));
    return failures === this.failures && !this.isLeft;
  }
}
