/** A spinning ring in the colour of the surrounding text. `class` sets its size. */
export function Spinner({ class: classes = 'size-5' }: { class?: string }) {
  return (
    <div
      role="progressbar"
      class={`animate-spin rounded-full default:border-[1.5px] border-current border-r-transparent ${classes}`}
    />
  );
}
