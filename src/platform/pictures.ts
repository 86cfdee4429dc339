export type PictureSource = 'camera' | 'gallery';

// Limits for a compressed picture, in px and bytes. A photographed identity card is still readable at this size.
const longestSide = 1600;
const wantedBytes = 400_000;

/**
 * Lets the shopper take or choose a picture. Returns undefined if they cancel. Call this function directly in a tap
 * handler, because browsers don't open the camera or gallery at other times.
 */
export function pickPicture(source: PictureSource): Promise<File | undefined> {
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*' });
  if (source === 'camera') input.capture = 'environment';
  // If the input weren't in the document, it could be garbage-collected while the camera is open.
  input.hidden = true;
  document.body.append(input);
  return new Promise((resolve) => {
    const end = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    input.onchange = end;
    input.oncancel = end;
    input.click();
  });
}

/**
 * Returns a smaller copy of a picture. A PNG stays a PNG, and any other picture becomes a JPEG. The `quality` of a JPEG
 * (0 to 100) is reduced by `step` until the copy is small enough. Returns undefined if the file contains no picture.
 */
export async function compressPicture(
  picture: Blob,
  { quality = 80, step = 6 } = {},
): Promise<File | undefined> {
  const bitmap = await createImageBitmap(picture).catch(() => undefined);
  if (!bitmap) return undefined;
  const scale = Math.min(1, longestSide / Math.max(bitmap.width, bitmap.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(bitmap.width * scale);
  canvas.height = Math.round(bitmap.height * scale);
  canvas.getContext('2d')!.drawImage(bitmap, 0, 0, canvas.width, canvas.height);
  bitmap.close();

  const type = picture.type === 'image/png' ? 'image/png' : 'image/jpeg';
  let copy = await encode(canvas, type, quality);
  for (let next = quality - step; type === 'image/jpeg' && next > step; next -= step) {
    if (!copy || copy.size <= wantedBytes) break;
    copy = await encode(canvas, type, next);
  }
  return copy ? new File([copy], type === 'image/png' ? 'temp.png' : 'temp.jpg', { type }) : undefined;
}

function encode(canvas: HTMLCanvasElement, type: string, quality: number) {
  return new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, type, quality / 100));
}
