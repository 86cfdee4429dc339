import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { GlobalParams } from '@/core/GlobalParams';
import { parseJson } from '@/models/json';
import { compressPicture } from '@/platform/pictures';
import { postForm } from '@/platform/upload';
import { UploadFileModel } from '../models/UploadFileModel';

/** The photo of one side of an identity card. */
export class CardPhoto {
  /** Shows the latest photo, on this page alone. */
  preview?: string;
  /** Where the mall keeps it; none before it is there. */
  address?: string;
  /** Ends when the latest photo has been uploaded, or couldn't be. */
  sent: Promise<void> = Promise.resolve();

  take(photo: File) {
    this.forget();
    this.preview = URL.createObjectURL(photo);
    this.sent = this.send(photo);
  }

  forget() {
    if (this.preview) URL.revokeObjectURL(this.preview);
    this.preview = undefined;
    this.address = undefined;
  }

  private async send(photo: File) {
    const { preview } = this;
    const { data, status } = await upload(photo).catch(() => new UploadFileModel());
    // Another photo may have taken its place, or the page may be gone.
    if (this.preview !== preview) return;
    this.address = status?.succeed === 1 ? data?.img_url : undefined;
    if (this.address) ZelvoBaseApp.dismissAppToast('normal');
    else ZelvoBaseApp.showAndDismiss('error', status?.error_desc || '图片上传错误');
  }
}

async function upload(photo: File) {
  ZelvoBaseApp.showAndDismiss('normal', '压缩中...');
  const copy = await compressPicture(photo, { quality: 85, step: 9 });
  // No picture that this phone can read.
  if (!copy) return new UploadFileModel();
  ZelvoBaseApp.showAndDismiss('normal', '上传中...');
  const form = new FormData();
  // The mall wants this name and type whatever the file holds.
  form.append('image', new File([copy], 'upload1.jpg', { type: 'image/jpeg' }));
  const answer = await postForm(`${GlobalParams.current?.getBaseUrl}barter/goods/upload`, form);
  return UploadFileModel.fromJson(await parseJson(answer));
}
