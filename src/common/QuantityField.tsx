import { AssetImage } from '@/toolkit/AssetImage';
import { digitsOnly, maxLength } from '@/toolkit/formatters';
import { Tappable } from '@/toolkit/Tappable';
import type { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';

interface QuantityFieldProps {
  controller: TextController;
  number: number;
  onChange: (text: string) => void;
}

/** A text field for a quantity. Place it between two `QuantityButton`s. */
export function QuantityField({ controller, number, onChange }: QuantityFieldProps) {
  return (
    <div class="w-11">
      <TextField
        class="text-center text-TextBlackColor"
        controller={controller}
        formatters={[digitsOnly, maxLength(3)]}
        keyboard="number"
        hint={String(number)}
        label="数量"
        onChange={onChange}
      />
    </div>
  );
}

interface QuantityButtonProps {
  sign: '-' | '+';
  picture: string;
  onTap: () => void;
}

export const QuantityButton = ({ sign, picture, onTap }: QuantityButtonProps) => (
  // The tap area is larger than the visible button.
  <Tappable class="relative size-6 after:absolute after:-inset-2.5" aria-label={sign} onTap={onTap}>
    <AssetImage src={picture} class="size-full" />
  </Tappable>
);
