import { Tappable } from '@/toolkit/Tappable';

/** The button on which a page ends: for the `bottomBar` of its scaffold. */
export function RoundColorBtnWidget({ text, onTap }: { text: string; onTap: () => void }) {
  return (
    <Tappable onTap={() => onTap()}>
      <div class="px-5 py-2.5">
        <div class="rounded-[5px] bg-barter text-center text-[15px] leading-[50px] text-white">{text}</div>
      </div>
    </Tappable>
  );
}
