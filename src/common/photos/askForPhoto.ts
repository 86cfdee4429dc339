import { type PictureSource, pickPicture } from '@/platform/pictures';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { showActionSheet } from '@/toolkit/showActionSheet';

interface PhotoSheet {
  camera: string;
  gallery: string;
  cancel: string;
  /**
   * For these sources, the sheet closes as soon as they are tapped. By default, it stays open until `onPicked` is done.
   */
  closesFor?: PictureSource[];
  /** Called if the shopper comes back without a photo. */
  onNone?: () => void;
}

/** Opens a sheet to take or choose a photo. The sheet closes once `onPicked` is done, unless that returns false. */
export function askForPhoto(
  onPicked: (picture: File) => unknown,
  { camera, gallery, cancel, closesFor = [], onNone }: PhotoSheet,
) {
  const pick = async (source: PictureSource) => {
    const picture = await pickPicture(source);
    if (!picture) onNone?.();
    else if ((await onPicked(picture)) !== false) sheet.close();
  };
  // Camera and album take a moment to open. A second tap in that time must not open them twice.
  const open = oneAtATime(async (source: PictureSource) => void pick(source));
  const action = (source: PictureSource, text: string) => ({
    text,
    keepOpen: !closesFor.includes(source),
    onTap: () => open(source),
  });
  const sheet = showActionSheet({ actions: [action('camera', camera), action('gallery', gallery)], cancel });
  return sheet;
}
