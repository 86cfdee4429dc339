import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { PictureSource } from '@/platform/pictures';
import { showActionSheet } from '@/toolkit/showActionSheet';
import { sendPhoto } from './sendPhoto';

/** Lets the shopper take or choose a photo; once it is uploaded, `onSent` gets its address. */
export function askForPhoto(onSent: (address: string) => void) {
  const send = async (source: PictureSource) => {
    const photo = await sendPhoto(source);
    // Without a photo, the shopper may still choose another way to one.
    if (!photo) return;
    if (photo.address) onSent(photo.address);
    ZelvoBaseApp.showAndDismiss('normal', photo.address ? '上传完成' : '上传失败');
    sheet.close();
  };
  const sheet = showActionSheet({
    actions: [
      { text: '拍照', keepOpen: true, onTap: () => send('camera') },
      { text: '从相册选择', keepOpen: true, onTap: () => send('gallery') },
    ],
    cancel: '取消',
  });
}
