import { PhotoPlace } from '@/common/photos/PhotoPlace';

/** The photo of one side of an identity card. It stays on the phone until the whole form is sent. */
export class IdentityPhoto extends PhotoPlace {
  /** What is sent, and seen. */
  copy?: File;

  /** A picture that this phone can't read leaves the one before, and holds up no form. */
  take(picture: File) {
    const onEnd = (copy?: File) => {
      if (!copy) return;
      this.copy = copy;
      this.show(copy);
    };
    return this.send(picture, { upload: async (copy) => copy, onEnd });
  }

  override async areSent() {
    await super.areSent();
    return !this.isLeft;
  }
}
