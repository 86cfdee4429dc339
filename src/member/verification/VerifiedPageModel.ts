import { real, required, strictRecord, text } from '@/models/record';

export class Status extends strictRecord({ succeed: real, err_desc: text }) {}

/** The answer to a form with photos, which comes without the mall's usual envelope. */
export class VerifiedPageModel extends strictRecord({ status: required(Status) }) {}
