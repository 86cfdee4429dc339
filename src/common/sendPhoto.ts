import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { GlobalParams } from '@/core/GlobalParams';
import { isObject, parseJson } from '@/models/json';
import { compressPicture, type PictureSource, pickPicture } from '@/platform/pictures';
import { postForm } from '@/platform/upload';

/**
 * Lets the user take or choose a photo and uploads it, with the messages on the way. Call it inside the tap.
 * Nothing comes back when the user leaves without a photo; one without an address was not taken by the mall.
 */
export async function sendPhoto(source: PictureSource): Promise<{ address?: string } | undefined> {
  const picked = await pickPicture(source);
  if (!picked) return undefined;
  ZelvoBaseApp.showAndDismiss('normal', '正在压缩并上传');
  const photo = await compressPicture(picked);
  // No picture that this phone can read.
  if (!photo) return {};
  const sending = upload(photo).catch(() => undefined);
  underWay.add(sending);
  const address = await ZelvoBaseApp.whileLoading(sending);
  underWay.delete(sending);
  return { address };
}

const underWay = new Set<Promise<string | undefined>>();

/**
 * For a form that is about to be sent: waits for the photos that are still on their way, and for those who take
 * their addresses. False: one of them was not taken, which the user learns meanwhile.
 */
export async function photosSent() {
  if (!underWay.size) return true;
  const addresses = await ZelvoBaseApp.whileLoading(Promise.all(underWay));
  await new Promise((resolve) => setTimeout(resolve));
  return addresses.every((address) => address);
}

async function upload(photo: File) {
  const form = new FormData();
  // The mall wants this type whatever the file holds.
  form.append('file', new File([photo], photo.name, { type: 'image/jpeg' }));
  const address = `${GlobalParams.current?.getBaseUrl}upload`;
  const answer = await parseJson(await postForm(address, form, { 'api-version': '2.12' }));
  const data = isObject(answer) && answer.code === 0 ? answer.data : undefined;
  return isObject(data) && typeof data.img_url === 'string' ? data.img_url : undefined;
}
