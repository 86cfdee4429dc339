import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { PictureSource } from '@/platform/pictures';
import { showActionSheet } from '@/toolkit/showActionSheet';
import { sendPhoto } from './sendPhoto';

const usualTexts = {
  camera: '拍照',
  gallery: '从相册选择',
  cancel: '取消',
  /** Empty: nothing is told. */
  sent: '上传完成',
  failed: '上传失败',
};

/** Lets the shopper take or choose a photo; once it is uploaded, `onSent` gets its address. */
export function askForPhoto(onSent: (address: string) => void, texts = usualTexts) {
  const send = async (source: PictureSource) => {
    const photo = await sendPhoto(source);
    // Without a photo, the shopper may still choose another way to one.
    if (!photo) return;
    if (photo.address) onSent(photo.address);
    const outcome = photo.address ? texts.sent : texts.failed;
    if (outcome) ZelvoBaseApp.showAndDismiss('normal', outcome);
    sheet.close();
  };
  const sheet = showActionSheet({
    actions: [
      { text: texts.camera, keepOpen: true, onTap: () => send('camera') },
      { text: texts.gallery, keepOpen: true, onTap: () => send('gallery') },
    ],
    cancel: texts.cancel,
  });
}
