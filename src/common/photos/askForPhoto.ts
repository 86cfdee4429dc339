import { type PictureSource, pickPicture } from '@/platform/pictures';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { showActionSheet } from '@/toolkit/showActionSheet';

interface PhotoSheet {
  camera: string;
  gallery: string;
  cancel: string;
  /** Before these open, the sheet closes. */
  closesFor?: PictureSource[];
  /** The shopper has come back without a photo. */
  onNone?: () => void;
}

/** Lets the shopper take or choose a photo. The sheet stays until `onPicked` is done, and longer if that gives false. */
export function askForPhoto(
  onPicked: (picture: File) => unknown,
  { camera, gallery, cancel, closesFor = [], onNone }: PhotoSheet,
) {
  const pick = async (source: PictureSource) => {
    const picture = await pickPicture(source);
    if (!picture) onNone?.();
    else if ((await onPicked(picture)) !== false) sheet.close();
  };
  // Camera and album take a moment to open, in which the same wish may be tapped again.
  const open = oneAtATime(async (source: PictureSource) => void pick(source));
  const action = (source: PictureSource, text: string) => ({
    text,
    keepOpen: !closesFor.includes(source),
    onTap: () => open(source),
  });
  const sheet = showActionSheet({ actions: [action('camera', camera), action('gallery', gallery)], cancel });
  return sheet;
}
