interface DotsProps {
  count: number;
  index: number;
  /** CSS colour (not a class) of the current page's dot. `color` is the CSS colour of the other dots. */
  activeColor: string;
  color: string;
  size?: number;
  class?: string;
}

/** A row of dots, one for each page. The dot of the current page has a different colour. */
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
