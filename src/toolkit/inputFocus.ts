export const onField = (event: MouseEvent) =>
  !!(event.target as Element).closest('input, textarea, select, [contenteditable], [data-selectable]');

/** Keeps the focus where it is when the shopper presses anything but a field, until the tap has been handled. */
export function keepInputFocus(event: MouseEvent) {
  if (!onField(event)) event.preventDefault();
}

/** Closes the keyboard after a tap that no control has handled. */
export function dropInputFocus(event: MouseEvent) {
  if (!onField(event)) (document.activeElement as HTMLElement | null)?.blur();
}
