import { Tappable } from '@/toolkit/Tappable';

/** CSS classes for a disabled button, for example in an incomplete form. */
export const waitingLook = 'bg-[#e3e3e3] text-[#7f7f7f] in-data-[look=night]:bg-[#333333]';

interface SubmitButtonProps {
  text: string;
  /** False while the form is incomplete. The button is then grey and ignores taps. */
  enabled: boolean;
  onTap: () => void;
}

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
