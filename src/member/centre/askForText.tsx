import { CommonDialog } from '@/common/CommonDialog';
import type { Route } from '@/toolkit/pageStack';
import { showDialog } from '@/toolkit/showDialog';
import { TextController } from '@/toolkit/TextController';
import { TextField, type TextFieldProps } from '@/toolkit/TextField';

interface TextQuestion {
  title: string;
  hint: string;
  text?: string;
  keyboard?: TextFieldProps['keyboard'];
  /** Called with the new text when the shopper confirms it. The dialog closes only if `onConfirm` returns true. */
  onConfirm: (text: string) => boolean;
}

/** Opens a dialog where the shopper can edit a line of text. */
export function askForText({ title, hint, text, keyboard, onConfirm }: TextQuestion) {
  const controller = new TextController(text);
  const dialog: Route = showDialog(
    <CommonDialog
      title={title}
      childWidget={
        <TextField
          class="h-14 px-[15px] text-right text-base placeholder:text-sm"
          controller={controller}
          hint={hint}
          keyboard={keyboard}
          autofocus
        />
      }
      negativeText="取消"
      positiveText="确定"
      onCloseEvent={() => dialog.close()}
      onPositivePressEvent={() => {
        if (dialog.isOpen && onConfirm(controller.text)) dialog.close();
      }}
    />,
  );
}
