import { askDevice } from './device';
import { timeout } from './timeout';

/** Saves a picture to the phone's photos. After a failure, returns false or throws an error. */
export async function saveToGallery(address: string): Promise<boolean> {
  const answer = await fetch(address, { signal: timeout(30_000) });
  if (!answer.ok) throw new Error(`The picture was answered with ${answer.status}`);
  const photo = await asPhoto(await answer.blob());
  return (await askDevice('SaveImage', { image: await dataUrl(photo) }, () => download(photo))) === true;
}

/** Converts a picture to PNG if it is neither PNG nor JPEG, because photo albums accept only these two formats. */
async function asPhoto(picture: Blob) {
  if (/^image\/(png|jpeg)$/.test(picture.type)) return picture;
  const image = Object.assign(new Image(), { src: URL.createObjectURL(picture) });
  try {
    await image.decode();
    const canvas = document.createElement('canvas');
    canvas.width = image.naturalWidth;
    canvas.height = image.naturalHeight;
    canvas.getContext('2d')!.drawImage(image, 0, 0);
    return await new Promise<Blob>((resolve, reject) =>
      canvas.toBlob((photo) => (photo ? resolve(photo) : reject(new Error('The picture is too large')))),
    );
  } finally {
    URL.revokeObjectURL(image.src);
  }
}

function dataUrl(picture: Blob) {
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(picture);
  });
}

async function download(photo: Blob) {
  const href = URL.createObjectURL(photo);
  const name = `${Date.now()}.${photo.type === 'image/png' ? 'png' : 'jpg'}`;
  Object.assign(document.createElement('a'), { href, download: name }).click();
  // The file is kept for a minute, because the download might start late.
  setTimeout(() => URL.revokeObjectURL(href), 60_000);
  return true;
}
