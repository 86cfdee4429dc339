import type { ComponentChildren } from 'preact';
import { SMSSendButtom } from '@/member/safety/SMSSendButtom';
import { FormField } from '@/toolkit/FormField';
import { Tappable } from '@/toolkit/Tappable';
import type { TextController } from '@/toolkit/TextController';
import type { TextFieldProps } from '@/toolkit/TextField';

interface PanelProps {
  title: string;
  isShown: boolean;
  /** Content at the end of the title line, such as a link. */
  beside?: ComponentChildren;
  children: ComponentChildren;
}

export const Panel = ({ title, isShown, beside, children }: PanelProps) => (
  <div class={`px-[30px] pt-8 pb-[calc(var(--spacing-safe-bottom)+20px)] ${isShown ? '' : 'hidden'}`}>
    <div class="mb-6 flex flex-wrap items-center justify-between">
      <div class="text-[26px] leading-[44px] font-bold text-TextBlackColor">{title}</div>
      {beside}
    </div>
    {children}
  </div>
);

interface FieldProps extends Pick<TextFieldProps, 'hint' | 'keyboard' | 'isPassword'> {
  controller: TextController;
  children?: ComponentChildren;
}

/** A text field with a thin line under it. */
export function Field(props: FieldProps) {
  const { children, ...field } = props;
  return (
    <div class="flex items-center gap-3 border-b border-hairline">
      <FormField class="h-[54px] text-base text-TextBlackColor" {...field} />
      {children}
    </div>
  );
}

/** The field for an SMS code, with a button that sends the code to `phone`. */
export const CodeField = ({ controller, phone }: { controller: TextController; phone: string }) => (
  <Field hint="请输入验证码" controller={controller} keyboard="code">
    <SMSSendButtom phone={phone} normalColor="#ff1f3f" />
  </Field>
);

interface MainButtonProps {
  text: string;
  /** Whether the button is coloured. The shopper can tap it even if it is grey. */
  isReady: boolean;
  onTap: () => void;
}

export const MainButton = ({ text, isReady, onTap }: MainButtonProps) => (
  <Tappable
    class={`mt-10 mb-2 rounded-full text-center text-[17px] leading-[50px] ${isReady ? 'bg-ThemeColor text-white' : 'bg-ThemeColorNotClickable text-ThemeColorNotClickableText'}`}
    onTap={() => onTap()}
  >
    {text}
  </Tappable>
);

export const LinkText = ({ onTap, children }: { onTap: () => void; children: ComponentChildren }) => (
  <Tappable class="inline-block py-3 text-sm text-TextColor" onTap={() => onTap()}>
    {children}
  </Tappable>
);
