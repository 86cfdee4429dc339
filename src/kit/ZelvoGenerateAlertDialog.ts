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
   * Asks the shopper to confirm something. The dialog closes when they tap the left button or outside the dialog. The
   * right button calls `onConfirm`, which has to close the dialog itself.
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
