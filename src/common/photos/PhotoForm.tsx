import type { ComponentChildren } from 'preact';
import { Notifier } from '@/toolkit/Notifier';
import { vainTaps } from '@/toolkit/taps';
import { ViewState, view } from '@/toolkit/view';
import type { PhotoUploads } from './PhotoUploads';

/**
 * A form that is sent once its photos are there. `PhotoFields` hold what it sends: they rest from the tap on, so that
 * this is what the shopper has seen then.
 */
export class PhotoForm {
  /** @internal */
  readonly isBusy = new Notifier(false);
  private uploads: PhotoUploads[];

  constructor(...uploads: PhotoUploads[]) {
    this.uploads = uploads;
  }

  /** Waits for the photos, then runs `send`; not when one of them has failed, which the shopper has been told. */
  async submit(send: () => unknown) {
    if (this.isBusy.value) {
      vainTaps.value++;
      return;
    }
    this.isBusy.value = true;
    try {
      const areSent = await Promise.all(this.uploads.map((one) => one.areSent()));
      if (!areSent.includes(false)) await send();
    } finally {
      this.isBusy.value = false;
    }
  }
}

interface PhotoFieldsProps {
  of: PhotoForm;
  class?: string;
  children: ComponentChildren;
}

export const PhotoFields = view(() => new PhotoFieldsState());

class PhotoFieldsState extends ViewState<PhotoFieldsProps> {
  override initState() {
    this.redrawWith(this.props.of.isBusy);
  }

  build() {
    const { of, class: place, children } = this.props;
    const isBusy = of.isBusy.value;
    return (
      // Whoever taps here has tapped the loading layer away, and sees it again.
      <div class={place} onClick={() => isBusy && vainTaps.value++}>
        <div inert={isBusy}>{children}</div>
      </div>
    );
  }
}
