import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { HomeTouchModel } from '@/locallife/models/HomeTouchModel';

/** The carousel of the home page. This endpoint also wants the login token in a header of its own. */
export class HomeTouchRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'home/touch';

  protected override extraHeaders() {
    return { token: this.initToken() ?? '' };
  }

  getDataInfo() {
    return this.answer(HomeTouchModel);
  }
}
