import type { ComponentChildren } from 'preact';

export function Panel({ title, children }: { title: string; children: ComponentChildren }) {
  return (
    <section class="flex flex-col gap-3 rounded-xl bg-white p-4 shadow-sm">
      <h2 class="font-semibold">{title}</h2>
      {children}
    </section>
  );
}

export function PushButton({ onPush, children }: { onPush: () => void; children: ComponentChildren }) {
  return (
    <button
      type="button"
      class="rounded-md border border-slate-300 bg-white px-3 py-1 hover:bg-slate-50 active:bg-slate-200"
      onClick={onPush}
    >
      {children}
    </button>
  );
}

interface ChoiceProps<T extends string> {
  label: string;
  options: Record<T, string>;
  value: unknown;
  onChoose(value: T): void;
}

export function Choice<T extends string>({ label, options, value, onChoose }: ChoiceProps<T>) {
  return (
    <fieldset class="flex flex-col gap-1">
      <legend class="pb-1 text-xs text-slate-500">{label}</legend>
      <div class="flex rounded-md bg-slate-100 p-0.5">
        {(Object.keys(options) as T[]).map((option) => (
          <button
            key={option}
            type="button"
            aria-pressed={option === value}
            class={`rounded px-3 py-1 ${option === value ? 'bg-white shadow-sm' : 'text-slate-500'}`}
            onClick={() => onChoose(option)}
          >
            {options[option]}
          </button>
        ))}
      </div>
    </fieldset>
  );
}
