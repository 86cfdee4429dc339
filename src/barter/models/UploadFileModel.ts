import { int, keys, strictRecord, text } from '@/models/record';

export class Status extends strictRecord({ succeed: int, ...keys(text, 'error_code error_desc') }) {}

export class Data extends strictRecord(keys(text, 'img_url upload_url')) {}

/** The answer to an uploaded photo, which comes without the mall's usual envelope. */
export class UploadFileModel extends strictRecord({ data: Data, status: Status }) {}
