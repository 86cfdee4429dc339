import { postForm } from '@/api/postForm';
import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { failure } from '@/api/zelvoRequest';
import { real, required, strictRecord, text } from '@/models/record';

class Status extends strictRecord({ succeed: real, err_desc: text }) {}

/** The mall's response to the verification form. Its format differs from other responses. */
class VerifiedPageModel extends strictRecord({ status: required(Status) }) {}

type Texts = Record<string, string>;

/** Applies for real-name verification. The mall expects the texts and the two photos as form data, not as JSON. */
export class VerificationForm extends ZelvoBaseRequest<Texts> {
  endpoint = 'user/account/realname/verify';
  private status?: Status;

  constructor(
    private texts: Texts,
    private photos: Record<string, File>,
  ) {
    super(texts);
  }

  override async handle() {
    const parts: Record<string, string | File> = { ...this.texts };
    for (const [name, photo] of Object.entries(this.photos)) {
      const fileName = `${name}.${photo.name.split('.').pop()}`;
      parts[name] = new File([photo], fileName, { type: 'application/octet-stream' });
    }
    try {
      const answer = await postForm(this.endpoint, parts);
      this.status = VerifiedPageModel.fromJson(answer).status;
      this.response = { statusCode: 200, data: {} };
    } catch {
      this.response = failure;
    }
    return this;
  }

  override isSuccess() {
    return this.status?.succeed === 1;
  }

  override getErrInfo() {
    return this.status ? (this.status.err_desc ?? '请求超时') : '请求失败';
  }
}
