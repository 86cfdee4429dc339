import type { Lifetime } from '@/toolkit/Lifetime';
import { PhotoUploads } from './PhotoUploads';

/** A field for one photo. Its preview can be shown before the photo has been uploaded. */
export class PhotoPlace extends PhotoUploads {
  /** The object URL of the preview. */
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
