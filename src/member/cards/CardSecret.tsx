import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { S } from '@/texts/S';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';

/** The card number and password that the shopper types. */
export class CardSecret {
  readonly number = new TextController();
  readonly password = new TextController();

  /**
   * Returns the card number and the password. If the number is missing or the password is too short, shows a toast and
   * returns undefined.
   */
  read(noNumber: string, noPassword: string, shortestPassword = 1) {
    const [number, password] = [this.number.text, this.password.text];
    if (number && password.length >= shortestPassword) return { number, password };
    ZelvoBaseApp.showAndDismiss('normal', number ? noPassword : noNumber);
    return undefined;
  }

  /**
   * Clears both fields after a card has been used, unless the shopper has typed another card number in the meantime.
   */
  forget({ number }: { number: string }) {
    if (this.number.text !== number) return;
    this.number.text = '';
    this.password.text = '';
  }
}

interface CardSecretFieldsProps {
  secret: CardSecret;
  prompt: string;
  numberHint: string;
  /** Called when the shopper presses "done" on the keyboard, in either field. */
  onSubmit: () => void;
}

export const CardSecretFields = ({ secret, prompt, numberHint, onSubmit }: CardSecretFieldsProps) => (
  <div class="rounded-[15px] bg-DialogBGColor p-[15px]">
    {prompt}
    <TextField
      class={fieldLook}
      controller={secret.number}
      hint={numberHint}
      action="done"
      onSubmit={onSubmit}
      autofocus
    />
    <TextField
      class={fieldLook}
      controller={secret.password}
      hint={S.card_password_not_case_sensitive}
      action="done"
      onSubmit={onSubmit}
      isPassword
    />
  </div>
);

const fieldLook =
  'mt-2.5 h-[50px] rounded-[3px] border border-TextHintColor px-2.5 text-TextBlackColor text-ellipsis placeholder:text-[13px]';
