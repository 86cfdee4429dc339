import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';
import { Payment } from '@/common/payment/Payment';
import { ValueCardBoundEvent } from '@/core/events/ValueCardBoundEvent';
import type { ValueCardModel } from '@/models/ValueCardModel';
import { S } from '@/texts/S';
import type { ViewState } from '@/toolkit/view';
import { type CardSecret, CardSecretFields } from './CardSecret';
import { UserValuecardRechargeRequest } from './cardRequests';
import { MyValueCardDialog } from './MyValueCardDialog';

interface Recharge {
  card: ValueCardModel;
  /** Of the recharge card. */
  secret: CardSecret;
  /** The balance may be another one now. */
  onRecharged: () => void;
}

/** Asks for a recharge card, whose value goes over to the shopper's value card. */
export function rechargeValueCard(page: ViewState, { card, secret, onRecharged }: Recharge) {
  const finish = () => {
    dialog.close();
    onRecharged();
  };
  const payment = new Payment(page, {
    thing: () => new ValueCardBoundEvent(card.value_card_id),
    label: '查看余额',
    open: finish,
  });

  const recharge = () => {
    const recharger = secret.read(S.enter_recharge_card_no_first, S.enter_recharge_card_password_first);
    if (!recharger) return;
    payment.submit(recharger.number, async () => {
      const request = await payment.send(
        new UserValuecardRechargeRequest({
          token: ZelvoBaseApp.getToken(),
          value_card_id: card.value_card_id,
          pay_card_number: recharger.number,
          pay_card_password: recharger.password,
        }),
      );
      if (!request) return;
      if (!request.isSuccess()) {
        tellFailure(request, { failure: '请求失败' });
        return;
      }
      ZelvoBaseApp.showAndDismiss('normal', S.bind_successful);
      finish();
    });
  };

  const dialog = MyValueCardDialog.show({
    isCloseTapOnBlank: true,
    insertView: (
      <CardSecretFields
        secret={secret}
        prompt={S.enter_recharge_card_password_to_bind}
        numberHint={S.enter_recharge_card_no}
        onSubmit={recharge}
      />
    ),
    confirmTitle: S.bind,
    confirmEvent: recharge,
  });
}
