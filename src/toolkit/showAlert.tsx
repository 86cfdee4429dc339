import type { ComponentChildren } from 'preact';
import { type ModalAction, ModalButton } from './ModalButton';
import type { Route } from './pageStack';
import { showDialog } from './showDialog';

interface AlertCardProps {
  title?: ComponentChildren;
  message?: ComponentChildren;
  buttons: ModalAction[];
}

/**
 * Shows a message or a question in the style of the phone's own alerts. By default, a tap outside the alert doesn't
 * close it. The result is the index of the tapped button. If there are two buttons, the first means "no" and the second
 * means "yes".
 */
export function showAlert({
  dismissible = false,
  ...card
}: AlertCardProps & { dismissible?: boolean }): Route {
  return showDialog(<AlertCard {...card} />, { dismissible });
}

function AlertCard({ title, message, buttons }: AlertCardProps) {
  const sideBySide = buttons.length === 2;
  return (
    <div class="flex max-h-full w-[270px] flex-col overflow-hidden rounded-[14px] bg-panel text-ink">
      <div class="overflow-y-auto px-4 py-5 text-center whitespace-pre-line">
        {title && <div class="text-[17px] font-semibold">{title}</div>}
        {message && <div class="mt-1 text-[13px]">{message}</div>}
      </div>
      <div class={`flex shrink-0 ${sideBySide ? '' : 'flex-col'}`}>
        {buttons.map((action, index) => (
          <ModalButton
            key={index}
            // If there are two buttons, the second means "yes" and is bold.
            action={{ strong: sideBySide && index === 1, result: index, ...action }}
            class={`min-h-11 flex-1 border-t border-faint px-2 text-[17px] ${
              sideBySide && index ? 'border-l' : ''
            }`}
          />
        ))}
      </div>
    </div>
  );
}
