/** Turns while something is on its way; `class` gives its size, the text colour around it its colour. */
export function Spinner({ class: classes = 'size-5' }: { class?: string }) {
  return (
    <div
      role="progressbar"
      class={`animate-spin rounded-full default:border-[1.5px] border-current border-r-transparent ${classes}`}
    />
  );
}
