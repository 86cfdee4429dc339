interface ZelvoDottedLineViewProps {
  color?: string;
  isHorizontal?: boolean;
}

/** A dashed line, 1 px thick, as long as its container. */
export function ZelvoDottedLineView({
  color = 'var(--color-LineColor)',
  isHorizontal,
}: ZelvoDottedLineViewProps) {
  const dash = `linear-gradient(${isHorizontal ? '90deg' : '180deg'}, ${color} 50%, transparent 50%)`;
  return (
    <div
      class={isHorizontal ? 'h-px w-full bg-size-[4px_1px]' : 'h-full w-px bg-size-[1px_4px]'}
      style={{ backgroundImage: dash }}
    />
  );
}
