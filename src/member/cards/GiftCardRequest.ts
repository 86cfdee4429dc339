import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { Doubt } from '@/common/changes/Doubt';
import type { JsonObject } from '@/models/json';
import { giftsFor } from './giftsFor';

/**
 * Receives a gift card, or gives one back. After a lost answer the card's goods show whether it worked: the mall lists
 * them for the owner only.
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
    // After a lost answer, a refusal may only mean that the first try worked.
    const isKnown = this.isSuccess() || (this.hasAnswer && !isAgain) || (await this.lookUp());
    if (isKnown) doubt.end();
    return this;
  }

  /** Replaces the answer by what the card's goods show. Returns false if they can't be had. */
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
