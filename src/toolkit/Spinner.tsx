/** A spinning ring. `class` sets its size; its colour is that of the text around it. */
export function Spinner({ class: classes = 'size-5' }: { class?: string }) {
  return (
    <div
      role="progressbar"
      class={`animate-spin rounded-full default:border-[1.5px] border-current border-r-transparent ${classes}`}
    />
  );
}
