import { Tappable } from './Tappable';

interface SwitchProps {
  on: boolean;
  onChange: (on: boolean) => void;
  /** Tells screen readers what the switch is for. */
  label: string;
  /** Changes the size of the switch, or its colour while it is on (`aria-checked:bg-red-600`). */
  class?: string;
}

export function Switch({ on, onChange, label, class: look = '' }: SwitchProps) {
  return (
    // `after:-inset-2.5` makes the tap area larger than the switch.
    <Tappable
      role="switch"
      aria-checked={on}
      aria-label={label}
      class={`group relative default:h-[31px] default:w-[51px] shrink-0 rounded-full default:bg-faint transition-colors duration-200 default:aria-checked:bg-[#34c759] after:absolute after:-inset-2.5 ${look}`}
      onTap={() => onChange(!on)}
    >
      <div class="absolute inset-y-0.5 left-0.5 aspect-square rounded-full bg-white shadow transition-[left,transform] duration-200 group-aria-checked:left-[calc(100%-2px)] group-aria-checked:transform-[translateX(-100%)] motion-reduce:transition-none" />
    </Tappable>
  );
}
