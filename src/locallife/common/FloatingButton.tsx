import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

interface FloatingButtonProps {
  icon: string;
  label: string;
  /** The number on the button's badge. If it is 0, there is no badge. */
  count?: number;
  onTap: () => void;
}

/** A round button, for the `floatingActionButton` of a `ZelvoScaffold`. */
export const FloatingButton = ({ icon, label, count = 0, onTap }: FloatingButtonProps) => (
  <Tappable
    class="relative flex size-14 items-center justify-center rounded-full bg-action shadow-[0_3px_8px_rgb(0_0_0/0.25)]"
    aria-label={count ? `${label} ${count}` : label}
    onTap={onTap}
  >
    <AssetImage src={icon} class="size-10" />
    {count > 0 && (
      <div class="absolute -top-1 left-8 min-w-5 rounded-full bg-[#f42424] px-1.5 text-center text-xs leading-5 text-white">
        {count}
      </div>
    )}
  </Tappable>
);
