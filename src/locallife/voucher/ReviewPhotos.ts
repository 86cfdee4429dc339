import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { GlobalParams } from '@/core/GlobalParams';
import { parseJson } from '@/models/json';
import { int, strictRecord, text } from '@/models/record';
import { compressPicture, type PictureSource, pickPicture } from '@/platform/pictures';
import { postForm } from '@/platform/upload';
import { Notifier } from '@/toolkit/Notifier';

class OrluneUploadFileData extends strictRecord({
  /** Where the photo can be seen. */
  img_url: text,
  /** By what a review names it. */
  url: text,
}) {}

class OrluneUploadFileModel extends strictRecord({ code: int, data: OrluneUploadFileData }) {}

async function upload(photo: File) {
  const form = new FormData();
  form.append('file', new File([photo], 'upload1.jpg', { type: photo.type }));
  const answer = await postForm(`${GlobalParams.current?.getBaseUrl}upload`, form);
  const { code, data } = OrluneUploadFileModel.fromJson(await parseJson(answer));
  return code === 0 && data?.url ? data : undefined;
}

/** The photos of a review, each on its way to the mall as soon as it is chosen. */
export class ReviewPhotos extends Notifier<OrluneUploadFileData[]> {
  static readonly most = 3;
  private underWay = new Set<Promise<boolean>>();

  constructor() {
    super([]);
  }

  /** Call it inside the tap. */
  async add(source: PictureSource) {
    const picked = await pickPicture(source);
    if (!picked) return;
    const sending = this.send(picked);
    this.underWay.add(sending);
    await ZelvoBaseApp.whileLoading(sending);
    this.underWay.delete(sending);
  }

  private async send(picked: File) {
    const photo = await compressPicture(picked, { quality: 85, step: 9 });
    const sent = photo && (await upload(photo).catch(() => undefined));
    if (!sent) ZelvoBaseApp.showAndDismiss('error', '图片上传错误');
    else if (this.value.length < ReviewPhotos.most) this.value = [...this.value, sent];
    return !!sent;
  }

  /** Waits for the photos that are still on their way. False: one of them was not taken. */
  async areSent() {
    const sent = await ZelvoBaseApp.whileLoading(Promise.all(this.underWay));
    return sent.every((isTaken) => isTaken);
  }
}
