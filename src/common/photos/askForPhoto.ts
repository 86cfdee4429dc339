import { type PictureSource, pickPicture } from '@/platform/pictures';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { showActionSheet } from '@/toolkit/showActionSheet';

interface PhotoSheet {
  camera: string;
  gallery: string;
  cancel: string;
  /**
   * The picture sources that close the sheet as soon as the shopper taps them. With the other sources, the sheet stays
   * open until `onPicked` has ended.
   */
  closesFor?: PictureSource[];
  /** Called if the shopper comes back from the camera or the gallery without a photo. */
  onNone?: () => void;
}

/**
 * Opens a sheet that lets the shopper take or choose a photo. The sheet closes when `onPicked` has ended, unless
 * `onPicked` returns false.
 */
export function askForPhoto(
  onPicked: (picture: File) => unknown,
  { camera, gallery, cancel, closesFor = [], onNone }: PhotoSheet,
) {
  const pick = async (source: PictureSource) => {
    const picture = await pickPicture(source);
    if (!picture) onNone?.();
    else if ((await onPicked(picture)) !== false) sheet.close();
  };
  // The camera and the gallery take a moment to open. A second tap during that time must not open them again.
  const open = oneAtATime(async (source: PictureSource) => void pick(source));
  const action = (source: PictureSource, text: string) => ({
    text,
    keepOpen: !closesFor.includes(source),
    onTap: () => open(source),
  });
  const sheet = showActionSheet({ actions: [action('camera', camera), action('gallery', gallery)], cancel });
  return sheet;
}
