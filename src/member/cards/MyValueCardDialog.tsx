import type { ComponentChildren } from 'preact';
import { R } from '@/kit/R';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoLineBorderButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { AssetImage } from '@/toolkit/AssetImage';
import type { Route } from '@/toolkit/pageStack';
import { showDialog } from '@/toolkit/showDialog';
import { Tappable } from '@/toolkit/Tappable';

interface CardProps {
  title?: string;
  isShowCloseButton?: boolean;
  /** Whether a thin line is shown under the title. */
  isShowSeparator?: boolean;
  insertView?: ComponentChildren;
  cancelTitle?: string;
  confirmTitle?: string;
  /** Called when the shopper taps the confirm button. The callback has to close the dialog. */
  confirmEvent?: () => void;
}

interface MyValueCardDialogOptions extends CardProps {
  /** Whether a tap outside the dialog has the same effect as pressing back. By default, such a tap does nothing. */
  isCloseTapOnBlank?: boolean;
  /** Called instead of closing the dialog when the shopper taps a close button or presses back. */
  onCloseEvent?: () => void;
}

/** A dialog with custom content and up to two buttons. */
export const MyValueCardDialog = {
  show({ isCloseTapOnBlank = false, onCloseEvent, ...card }: MyValueCardDialogOptions): Route {
    const close = onCloseEvent ?? (() => dialog.close());
    const dialog = showDialog(<Card {...card} close={close} />, {
      dismissible: isCloseTapOnBlank,
      onDismiss: onCloseEvent,
    });
    return dialog;
  },
};

function Card({ insertView, cancelTitle, confirmTitle, confirmEvent, close, ...head }: CardProps & Closing) {
  return (
    <div class="flex max-h-full w-[calc(100%-54px)] flex-col rounded-lg bg-DialogBGColor">
      {(head.title || head.isShowCloseButton) && <Head {...head} close={close} />}
      <div class="mx-[5px] min-h-[50px] overflow-y-auto">{insertView}</div>
      <div class="flex shrink-0">
        {cancelTitle && (
          <ZelvoButton
            delegate={ZelvoLineBorderButtonDelegate({
              borerColor: 'currentColor',
              color: 'transparent',
            })}
            class="m-[15px] min-h-11 flex-1 text-ThemeColorGradientStart in-data-[look=night]:brightness-180"
            onTap={close}
          >
            {cancelTitle}
          </ZelvoButton>
        )}
        {confirmTitle && (
          <ZelvoGradientButton text={confirmTitle} class="m-[15px] min-h-11 flex-1" onTap={confirmEvent} />
        )}
      </div>
    </div>
  );
}

interface Closing {
  close: () => void;
}

const Head = ({ title, isShowCloseButton, isShowSeparator, close }: CardProps & Closing) => (
  <div
    class={`relative flex min-h-[46px] shrink-0 items-center justify-center px-11 py-2.5 text-center text-[19px] ${
      isShowSeparator ? 'border-b border-LineColor' : ''
    }`}
  >
    {title}
    {isShowCloseButton && (
      <Tappable class="absolute right-1 p-3" aria-label="关闭" onTap={close}>
        <AssetImage src={R.assetsImagesIconQorbixIconClose} color="var(--color-TextColor)" class="size-4" />
      </Tappable>
    )}
  </div>
);
