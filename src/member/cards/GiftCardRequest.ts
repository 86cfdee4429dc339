import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { Doubt } from '@/common/changes/Doubt';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import type { JsonObject } from '@/models/json';
import { giftsFor } from './giftsFor';

/**
 * Adds a gift card to the shopper's account or removes it. If there is no response, loads the products for the card to
 * find out whether the request succeeded, because the mall returns products only to the owner of the card.
 */
export class GiftCardRequest extends ZelvoBaseRequest {
  constructor(
    public endpoint: 'giftcard/user/receive' | 'giftcard/unbind',
    private cardNo: string,
    data: JsonObject = {},
  ) {
    super({ token: ZelvoBaseApp.getToken(), ...data });
  }

  override async handle() {
    const doubt = new Doubt(ZelvoBaseApp.getToken(), this.endpoint, this.cardNo);
    const isAgain = doubt.isOpen;
    doubt.begin();
    await super.handle();
    // An earlier attempt without a response might have succeeded. The mall would then refuse this attempt, so
    // don't rely on a refusal.
    const isKnown = this.isSuccess() || (this.hasAnswer && !isAgain) || (await this.lookUp());
    if (isKnown) doubt.end();
    return this;
  }

  /**
   * Loads the products for the card to find out whether the request succeeded, and updates `response` accordingly.
   * Returns false if the products can't be loaded.
   */
  private async lookUp() {
    const gifts = giftsFor(this.cardNo);
    await gifts.handle();
    const list = gifts.getList();
    if (!list) return false;
    const isOwned = list.length > 0;
    const isDone = isOwned === (this.endpoint === 'giftcard/user/receive');
    if (isDone || !this.hasAnswer)
      this.response = { statusCode: 200, data: { code: isDone ? 0 : 1, data: { gift_sn: this.cardNo } } };
    return true;
  }
}
