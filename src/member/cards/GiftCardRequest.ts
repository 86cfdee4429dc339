import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { isUnsure } from '@/common/changes/follow';
import type { JsonObject } from '@/models/json';
import { GiftCardBoundEvent } from './cardEvents';
import { giftsFor } from './giftsFor';

/**
 * Receives a gift card or gives it back. Where the answer gets lost, the goods for the card tell what became of it: the
 * mall names them to its owner alone.
 */
export class GiftCardRequest extends ZelvoBaseRequest {
  /** As far as the goods tell. */
  private isDone?: boolean;

  constructor(
    public endpoint: 'giftcard/user/receive' | 'giftcard/unbind',
    private cardNo: string,
    data: JsonObject = {},
  ) {
    super({ token: ZelvoBaseApp.getToken(), ...data });
  }

  override async handle() {
    // An earlier one may have arrived.
    if (isUnsure(new GiftCardBoundEvent(this.cardNo)) && (await this.lookUp()) !== false) return this;
    await super.handle();
    if (!super.hasAnswer) await this.lookUp();
    return this;
  }

  private async lookUp() {
    const gifts = giftsFor(this.cardNo);
    await gifts.handle();
    const isOwned = !!gifts.getList()?.length;
    this.isDone = gifts.hasAnswer ? isOwned === (this.endpoint === 'giftcard/user/receive') : undefined;
    return this.isDone;
  }

  override get hasAnswer() {
    return this.isDone !== undefined || super.hasAnswer;
  }

  override isSuccess() {
    return this.isDone || super.isSuccess();
  }
}
