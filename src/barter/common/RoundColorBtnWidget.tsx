import { Tappable } from '@/toolkit/Tappable';

/** The main button of a page. Use it as the `bottomBar` of a `ZelvoScaffold`. */
export function RoundColorBtnWidget({ text, onTap }: { text: string; onTap: () => void }) {
  return (
    <Tappable onTap={() => onTap()}>
      <div class="px-5 py-2.5">
        <div class="rounded-[5px] bg-barter text-center text-[15px] leading-[50px] text-white">{text}</div>
      </div>
    </Tappable>
  );
}
