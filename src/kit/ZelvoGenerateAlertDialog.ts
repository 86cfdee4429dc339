import { showAlert } from '@/toolkit/showAlert';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoGenerateAlertDialogOptions {
  title?: string;
  content?: string;
  cancelText?: string;
  confirmText?: string;
  onConfirm?: () => void;
}

export const ZelvoGenerateAlertDialog = {
  /**
   * Asks before something is done. A tap beside the dialog or on its left button closes it; `onConfirm` closes
   * it itself, before it acts or once an answer is there.
   */
  show({ title, content, cancelText, confirmText, onConfirm }: ZelvoGenerateAlertDialogOptions) {
    return showAlert({
      title,
      message: content,
      buttons: [
        { text: cancelText ?? ZelvoViewConfig.cancelTitle },
        {
          text: confirmText ?? ZelvoViewConfig.confirmTitle,
          keepOpen: !!onConfirm,
          onTap: onConfirm,
        },
      ],
      dismissible: true,
    });
  },
};
