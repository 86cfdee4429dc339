import type { ComponentChildren } from 'preact';
import { Tappable } from '@/toolkit/Tappable';

interface CommonDialogProps {
  /** If this is null, the dialog has no title. */
  title?: string | null;
  childWidget?: ComponentChildren;
  negativeText?: string;
  positiveText?: string;
  onCloseEvent?: () => void;
  onPositivePressEvent?: () => void;
  /** Whether the dividers below the title and above the buttons are visible. A hidden divider still takes up space. */
  isShowTitleDivi?: boolean;
  isShowBottomDivi?: boolean;
}

/**
 * A dialog with a title, any content and up to two buttons. Pass it to `showDialog`. The buttons don't close the dialog
 * by themselves, so their handlers have to do that.
 */
export function CommonDialog({
  title = '提示',
  childWidget,
  negativeText,
  positiveText,
  onCloseEvent,
  onPositivePressEvent,
  isShowTitleDivi = true,
  isShowBottomDivi = true,
}: CommonDialogProps) {
  const hasButtons = negativeText !== undefined || positiveText !== undefined;
  return (
    <div class="flex max-h-full w-[calc(100%-44px)] flex-col rounded-lg bg-panel text-ink">
      {title !== null && (
        <>
          <div class="flex h-[60px] shrink-0 items-center justify-center text-base opacity-60">{title}</div>
          <Line isShown={isShowTitleDivi} class="mb-2.5" />
        </>
      )}
      <div class="min-h-20 overflow-y-auto p-3">{childWidget}</div>
      {hasButtons && (
        <>
          <Line isShown={isShowBottomDivi} class="mt-2.5" />
          <div class="flex h-[54px] shrink-0 text-base">
            {negativeText && (
              <Button class="opacity-60" onTap={onCloseEvent}>
                {negativeText}
              </Button>
            )}
            {positiveText && (
              // In dark mode, `TextRedColor` would be too dark on this background.
              <Button class="text-[#cf0303] in-data-[look=night]:text-[#cf6f3f]" onTap={onPositivePressEvent}>
                {positiveText}
              </Button>
            )}
          </div>
        </>
      )}
    </div>
  );
}

const Line = ({ isShown, class: margin }: { isShown: boolean; class: string }) => (
  <div class={`h-px shrink-0 ${isShown ? 'bg-faint' : ''} ${margin}`} />
);

interface ButtonProps {
  class: string;
  onTap?: () => void;
  children: string;
}

const Button = ({ class: look, onTap, children }: ButtonProps) => (
  <Tappable class={`flex flex-1 items-center justify-center ${look}`} onTap={() => onTap?.()}>
    {children}
  </Tappable>
);
