import type { Lifetime } from '@/toolkit/Lifetime';
import { PhotoUploads } from './PhotoUploads';

/** A place of a form for one photo, which can be seen there before the mall has it. */
export class PhotoPlace extends PhotoUploads {
  /** The address of what is seen, on this page alone. */
  preview?: string;

  constructor(lifetime: Lifetime) {
    super(lifetime);
    lifetime.own(() => this.show());
  }

  protected show(picture?: Blob) {
    if (this.preview) URL.revokeObjectURL(this.preview);
    this.preview = picture && URL.createObjectURL(picture);
  }
}
