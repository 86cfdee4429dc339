import { Tappable } from '@/toolkit/Tappable';

/** Of a button that waits for the shopper to fill in or choose something. */
export const waitingLook = 'bg-[#e3e3e3] text-[#7f7f7f] in-data-[look=night]:bg-[#333333]';

interface SubmitButtonProps {
  text: string;
  /** The look of the button is the only sign of a form that isn't complete. */
  enabled: boolean;
  onTap: () => void;
}

/** Sends the form above it. */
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
