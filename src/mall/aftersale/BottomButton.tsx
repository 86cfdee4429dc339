import { Tappable } from '@/toolkit/Tappable';

export function BottomButton({ text, onTap }: { text: string; onTap: () => void }) {
  return (
    <Tappable class="bg-ValueOrangeColor text-white" onTap={onTap}>
      <div class="flex h-[50px] items-center justify-center text-base font-medium">{text}</div>
    </Tappable>
  );
}
