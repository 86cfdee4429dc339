import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import type { JsonObject } from '@/models/json';

/** Sets how the shopper signs in or pays. No page shows that, so whoever gets no answer has to try it out. */
export class CredentialRequest extends ZelvoBaseRequest {
  constructor(
    public endpoint: string,
    data: JsonObject,
    private advice: string,
  ) {
    super(data);
  }

  get isLost() {
    return !!this.response && !this.hasAnswer;
  }

  override getErrInfo() {
    return this.isLost ? `网络异常，${this.advice}` : super.getErrInfo();
  }
}
