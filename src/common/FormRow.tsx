import type { ComponentChildren } from 'preact';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { FormField } from '@/toolkit/FormField';
import { Tappable } from '@/toolkit/Tappable';
import type { TextController } from '@/toolkit/TextController';
import type { TextFieldProps } from '@/toolkit/TextField';

/** A section of a form: rows with thin lines between them. */
export const FormRows = ({ children }: { children: ComponentChildren }) => (
  <div class="divide-y divide-hairline bg-WhiteColor px-[15px]">{children}</div>
);

export interface FormRowProps {
  label: string;
  /** Whether the field must be filled in. If so, an asterisk is shown before the label. */
  isRequired?: boolean;
  hint: string;
  controller: TextController;
  keyboard?: TextFieldProps['keyboard'];
  formatters?: TextFieldProps['formatters'];
  isPassword?: TextFieldProps['isPassword'];
  /** Whether the text in the field is aligned to the right. The label is then only as wide as its text. */
  isTextAtEnd?: boolean;
  /**
   * Called when the shopper taps the row, for example to open a picker. If this is set, the shopper can't type into the
   * field.
   */
  onTap?: () => void;
  /** Content beside the field, such as a button that sends an SMS code. */
  children?: ComponentChildren;
}

/** A row in a form, with a label and a field that fills the rest of the width. */
export function FormRow(props: FormRowProps) {
  const { label, isRequired, hint, controller, keyboard, formatters, isPassword } = props;
  const { isTextAtEnd, onTap, children } = props;
  const row = (
    <ZelvoRow class={onTap ? '-mr-[15px]' : ''} isShowRightArrow={!!onTap}>
      <span class={`shrink-0 text-sm text-TextColor ${isTextAtEnd ? 'mr-3' : 'w-[85px]'}`}>
        {isRequired && <span class="text-xs text-TextRedColor">*</span>}
        {label}
      </span>
      <FormField
        class={`h-[50px] text-base text-ellipsis text-TextBlackColor ${isTextAtEnd ? 'text-right' : ''}`}
        controller={controller}
        keyboard={keyboard}
        formatters={formatters}
        isPassword={isPassword}
        hint={hint}
        disabled={!!onTap}
      />
    </ZelvoRow>
  );
  if (onTap) return <Tappable onTap={() => onTap()}>{row}</Tappable>;
  if (!children) return <label class="block">{row}</label>;
  return (
    <div class="flex items-center gap-3">
      <label class="grow">{row}</label>
      {children}
    </div>
  );
}
