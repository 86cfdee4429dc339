import { Tappable } from '@/toolkit/Tappable';

/** A row of buttons for trying out the component that a showcase page shows. */
export function Buttons({ actions }: { actions: Record<string, () => void> }) {
  return (
    <div class="flex flex-wrap gap-2 p-2">
      {Object.entries(actions).map(([label, act]) => (
        <Tappable key={label} class="rounded bg-gray-200 text-black px-3 py-2 active:opacity-60" onTap={act}>
          {label}
        </Tappable>
      ))}
    </div>
  );
}
