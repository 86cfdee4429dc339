import { postForm } from '@/api/postForm';
import { int, strictRecord, text } from '@/models/record';

export class OrluneUploadFileData extends strictRecord({
  /** The URL for showing the photo in the form. */
  img_url: text,
  /** The value that identifies the photo when the review is sent. */
  url: text,
}) {}

class OrluneUploadFileModel extends strictRecord({ code: int, data: OrluneUploadFileData }) {}

export async function uploadReviewPhoto(copy: File, stop: AbortController) {
  const file = new File([copy], 'upload1.jpg', { type: copy.type });
  const { code, data } = OrluneUploadFileModel.fromJson(await postForm('upload', { file }, { stop }));
  return code === 0 && data?.url ? data : undefined;
}
