interface DotsProps {
  count: number;
  index: number;
  /** Any CSS colours. */
  activeColor: string;
  color: string;
  size?: number;
  class?: string;
}

/** A row of dots that tells which of several pages is shown. */
export function Dots({ count, index, activeColor, color, size = 8, class: names = 'gap-2' }: DotsProps) {
  return (
    <div aria-hidden class={`flex justify-center ${names}`}>
      {Array.from({ length: count }, (_, dot) => (
        <div
          key={dot}
          class="rounded-full"
          style={{ width: size, height: size, backgroundColor: dot === index ? activeColor : color }}
        />
      ))}
    </div>
  );
}
