import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import type { JsonObject } from '@/models/json';

/**
 * Sets a password or creates an account. If there is no response, the error message ends with `advice`, which tells the
 * shopper how to find out whether the request succeeded.
 */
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
