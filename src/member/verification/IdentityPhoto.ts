import { PhotoPlace } from '@/common/photos/PhotoPlace';

/** The photo of one side of an identity card. It stays on the phone until the form is sent. */
export class IdentityPhoto extends PhotoPlace {
  /** The compressed photo, which is shown and later sent. */
  copy?: File;

  /** Shows a new photo. If the phone can't read the file, the previous photo stays, and the form can still be sent. */
  take(picture: File) {
    const onEnd = (copy?: File) => {
      if (!copy) return;
      this.copy = copy;
      this.show(copy);
    };
    return this.send(picture, { upload: async (copy) => copy, onEnd });
  }

  override async allUploaded() {
    await super.allUploaded();
    return !this.isLeft;
  }
}
