import { postForm } from '@/api/postForm';
import { isObject } from '@/models/json';
import { ZelvoBaseApp } from '../ZelvoBaseApp';
import { askForPhoto } from './askForPhoto';
import type { PhotoUploads } from './PhotoUploads';

const usualTexts = {
  camera: '拍照',
  gallery: '从相册选择',
  cancel: '取消',
  /** The texts of the toasts after the upload. If a text is empty, no toast appears. */
  sent: '上传完成',
  failed: '上传失败',
};

/** Lets the shopper take or choose a photo, and uploads it. `onSent` is called with the URL of the uploaded photo. */
export function askForPhotoAddress(
  uploads: PhotoUploads,
  onSent: (address: string) => void,
  texts = usualTexts,
) {
  const onEnd = (address?: string) => {
    if (address) onSent(address);
    const outcome = address ? texts.sent : texts.failed;
    if (outcome) ZelvoBaseApp.showAndDismiss('normal', outcome);
  };
  askForPhoto((picture) => {
    ZelvoBaseApp.showAndDismiss('normal', '正在压缩并上传');
    return ZelvoBaseApp.whileLoading(uploads.send(picture, { upload, onEnd }));
  }, texts);
}

async function upload(copy: File, stop: AbortController) {
  // The mall accepts only this file type, so even a PNG is labelled as a JPEG.
  const file = new File([copy], copy.name, { type: 'image/jpeg' });
  const answer = await postForm('upload', { file }, { stop, headers: { 'api-version': '2.12' } });
  const data = isObject(answer) && answer.code === 0 ? answer.data : undefined;
  return isObject(data) && typeof data.img_url === 'string' ? data.img_url : undefined;
}
