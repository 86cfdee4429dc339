import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';

interface SubmitButtonProps {
  text: string;
  /** A form that isn't complete can't be sent; the button's look is the only sign of it. */
  enabled: boolean;
  onTap: () => void;
}

/** Sends the form above it. */
export function SubmitButton({ text, enabled, onTap }: SubmitButtonProps) {
  return (
    <ZelvoButton
      class={`mx-[15px] h-[50px] text-base ${enabled ? 'text-white' : 'text-[#888888]'}`}
      delegate={ZelvoRadiusButtonDelegate({ color: enabled ? '#1577ff' : '#e3e3e3', radius: 5 })}
      onTap={enabled ? onTap : undefined}
    >
      {text}
    </ZelvoButton>
  );
}
