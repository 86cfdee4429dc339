export const onField = (event: MouseEvent) =>
  !!(event.target as Element).closest('input, textarea, select, [contenteditable], [data-selectable]');

/** A press on anything but a field leaves the focus where it is, at least until the tap has been handled. */
export function keepInputFocus(event: MouseEvent) {
  if (!onField(event)) event.preventDefault();
}

/** A tap that nothing took closes the keyboard. */
export function dropInputFocus(event: MouseEvent) {
  if (!onField(event)) (document.activeElement as HTMLElement | null)?.blur();
}
