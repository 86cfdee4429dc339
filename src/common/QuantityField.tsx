import { digitsOnly, maxLength } from '@/toolkit/formatters';
import type { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';

interface QuantityFieldProps {
  controller: TextController;
  number: number;
  onChange: (text: string) => void;
}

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
