import { askDevice } from './device';

/** Saves the picture at an address among the phone's photos. Fails when it can't be fetched, false when not saved. */
export async function saveToGallery(address: string): Promise<boolean> {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`The picture was answered with ${answer.status}`);
  const picture = await answer.blob();
  return (await askDevice('SaveImage', { image: await dataUrl(picture) }, () => download(picture))) === true;
}

function dataUrl(picture: Blob) {
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(picture);
  });
}

async function download(picture: Blob) {
  const href = URL.createObjectURL(picture);
  const name = `${Date.now()}.${picture.type === 'image/png' ? 'png' : 'jpg'}`;
  Object.assign(document.createElement('a'), { href, download: name }).click();
  setTimeout(() => URL.revokeObjectURL(href), 60_000); // the download may start late
  return true;
}
