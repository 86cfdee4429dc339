import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { S } from '@/texts/S';
import { CardSecret, CardSecretFields } from './CardSecret';
import { ValueCardBoundEvent } from './cardEvents';
import { UserValuecardRechargeRequest } from './cardRequests';
import { MyValueCardDialog } from './MyValueCardDialog';
import type { ValueCardModel } from './ValueCardModel';

export const newSecret = () => new CardSecret();

/**
 * Opens a dialog where the shopper uses a top-up card to add money to a prepaid card. `secret` keeps the text that they
 * have typed, in case they close the dialog and open it again.
 */
export function rechargeValueCard({ value_card_id }: ValueCardModel, secret: CardSecret) {
  const recharge = async () => {
    const recharger = secret.read(S.enter_recharge_card_no_first, S.enter_recharge_card_password_first);
    if (!recharger) return;
    const request = new UserValuecardRechargeRequest({
      token: ZelvoBaseApp.getToken(),
      value_card_id,
      pay_card_number: recharger.number,
      pay_card_password: recharger.password,
    });
    const isDone = await change(new ValueCardBoundEvent(value_card_id), request, {
      failure: '请求失败',
      results: new Results('查看余额', () => dialog.close()),
    });
    if (!isDone) return;
    // Clear the fields, so that the dialog doesn't show the used top-up card when it is opened again.
    secret.forget(recharger);
    ZelvoBaseApp.showAndDismiss('normal', S.bind_successful);
    dialog.close();
  };

  const dialog = MyValueCardDialog.show({
    isCloseTapOnBlank: true,
    insertView: (
      <CardSecretFields
        secret={secret}
        prompt={S.enter_recharge_card_password_to_bind}
        numberHint={S.enter_recharge_card_no}
        onSubmit={() => withLogin(recharge)}
      />
    ),
    confirmTitle: S.bind,
    confirmEvent: () => withLogin(recharge),
  });
}
