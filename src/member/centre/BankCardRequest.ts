import { type Asking, askForList, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { BankCardModel } from '@/models/BankCardModel';
import type { Id } from '@/models/json';
import { id, int, keys, strictRecord, text } from '@/models/record';

/** Fired when the shopper has added a bank card. `number` is the card number. */
export class BankCardEvent {
  constructor(readonly number: string) {}
}

/** A bank that the shopper can choose for a new card. The misspelt keys come from the mall. */
export class BankNameModel extends strictRecord({
  brank_id: id,
  brank_name: text,
  ...keys(int, 'sort status'),
  add_time: text,
}) {}

interface NewBankCard {
  userName: string;
  cardNum: string;
  blankId: Id;
  /** The phone number that the bank has on record. */
  phone: string;
  /** The SMS code that was sent to `phone`. */
  code: string;
}

/** Requests for the bank cards that the shopper can withdraw money to. */
export class BankCardRequest {
  getBlankCardList(options?: Asking) {
    return askForList(BankCardModel, 'user/getcard', {}, options);
  }

  getBlankNameList(options?: Asking) {
    return askForList(BankNameModel, 'bank/list', {}, options);
  }

  /**
   * Adds a bank card. If the shopper has already gone back to the list of bank cards, waits until the list has
   * reloaded. Returns whether the card was added.
   */
  async bindBlankCard({ userName, cardNum, blankId, phone, code }: NewBankCard) {
    const thing = new BankCardEvent(cardNum);
    const request = call('user/addCard', {
      user_name: userName,
      user_card: cardNum,
      bank_id: String(blankId),
      user_mobile: phone,
      code,
      type: '0',
    });
    const results = new Results('查看银行卡');
    const isBound = await change(thing, request, { results, isHarmless: true });
    await ZelvoEventBus.eventBus.arrived(thing);
    return !!isBound;
  }
}
