import { postForm } from '@/api/postForm';
import { PhotoPlace } from '@/common/photos/PhotoPlace';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { int, keys, strictRecord, text } from '@/models/record';

class Status extends strictRecord({ succeed: int, ...keys(text, 'error_code error_desc') }) {}

class Data extends strictRecord(keys(text, 'img_url upload_url')) {}

/** The response to a photo upload. Its format differs from that of the mall's other responses. */
class UploadFileModel extends strictRecord({ data: Data, status: Status }) {}

/** The photo of one side of an identity card. The photo is shown even if its upload has failed. */
export class CardPhoto extends PhotoPlace {
  /** The URL of the photo. Undefined until the photo has been uploaded. */
  address?: string;

  take(picture: File) {
    let fault = '图片上传错误';
    const upload = async (copy: File, stop: AbortController) => {
      ZelvoBaseApp.showAndDismiss('normal', '上传中...');
      // The mall expects this file name and type, whatever the format of the picture.
      const image = new File([copy], 'upload1.jpg', { type: 'image/jpeg' });
      const answer = await postForm('barter/goods/upload', { image }, { stop });
      const { data, status } = UploadFileModel.fromJson(answer);
      fault = status?.error_desc || fault;
      return status?.succeed === 1 ? data?.img_url : undefined;
    };
    const onEnd = (address?: string) => {
      if (!address) return ZelvoBaseApp.showAndDismiss('error', fault);
      this.address = address;
      ZelvoBaseApp.dismissAppToast('normal');
    };
    this.address = undefined;
    this.show(picture);
    ZelvoBaseApp.showAndDismiss('normal', '压缩中...');
    this.send(picture, { quality: 85, step: 9, upload, onEnd });
  }
}
