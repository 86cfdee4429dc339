import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { S } from '@/texts/S';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';

/** The number and the password that stand on a card, as the shopper types them. */
export class CardSecret {
  readonly number = new TextController();
  readonly password = new TextController();

  /** Both texts as they are now. What is missing or too short is told instead. */
  read(noNumber: string, noPassword: string, shortestPassword = 1) {
    const [number, password] = [this.number.text, this.password.text];
    if (number && password.length >= shortestPassword) return { number, password };
    ZelvoBaseApp.showAndDismiss('normal', number ? noPassword : noNumber);
    return undefined;
  }

  /** That card has served. Another one may be typed already. */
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
  /** The keyboard's action key, in either field. */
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
