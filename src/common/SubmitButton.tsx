import { Tappable } from '@/toolkit/Tappable';

/** Classes for a button that is disabled until the shopper has filled in or chosen something. */
export const waitingLook = 'bg-[#e3e3e3] text-[#7f7f7f] in-data-[look=night]:bg-[#333333]';

interface SubmitButtonProps {
  text: string;
  /** False while the form is incomplete. Only the button's colour shows that. */
  enabled: boolean;
  onTap: () => void;
}

/** The button that sends a form. */
export function SubmitButton({ text, enabled, onTap }: SubmitButtonProps) {
  return (
    <Tappable
      class={`mx-[15px] rounded-[5px] text-center leading-[50px] ${enabled ? 'bg-action text-white' : waitingLook}`}
      role="button"
      aria-disabled={!enabled}
      onTap={enabled ? () => onTap() : undefined}
    >
      {text}
    </Tappable>
  );
}
