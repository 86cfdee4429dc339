import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { JsonObject } from '@/models/json';
import { giftsFor } from './giftsFor';

/**
 * Receives a gift card, or gives back one that has goods. Unless the mall says that it's done, these tell what became of
 * it: the mall names them to the card's owner alone.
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
    await super.handle();
    // It also refuses what an earlier try has done whose answer got lost.
    if (!this.isSuccess()) await this.lookUp();
    return this;
  }

  /** What the goods tell stands for the answer. A refusal to name any tells nothing. */
  private async lookUp() {
    const gifts = giftsFor(this.cardNo);
    await gifts.handle();
    const list = gifts.getList();
    if (!list) return;
    const isOwned = list.length > 0;
    const isDone = isOwned === (this.endpoint === 'giftcard/user/receive');
    if (isDone || !this.hasAnswer)
      this.response = { statusCode: 200, data: { code: isDone ? 0 : 1, data: { gift_sn: this.cardNo } } };
  }
}
