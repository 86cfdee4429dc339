import { compressPicture } from '@/platform/pictures';

/** The photo of one side of an identity card. It lies in memory alone, for as long as its page is open. */
export class IdentityPhoto {
  /** The copy that is sent, once it has been made. */
  file: Promise<File | undefined> = Promise.resolve(undefined);
  preview?: string;

  /** A picture that this phone can't read leaves the one before. */
  async take(picture: File) {
    const before = this.file;
    const file = compressPicture(picture).then((copy) => copy ?? before);
    this.file = file;
    const copy = await file;
    // Another one may have been taken since, or the page may be gone.
    if (this.file === file && copy) this.show(URL.createObjectURL(copy));
  }

  forget() {
    this.file = Promise.resolve(undefined);
    this.show(undefined);
  }

  private show(preview?: string) {
    if (this.preview) URL.revokeObjectURL(this.preview);
    this.preview = preview;
  }
}
