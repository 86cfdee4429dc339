export const onField = (event: MouseEvent) =>
  !!(event.target as Element).closest('input, textarea, select, [contenteditable], [data-selectable]');

/** Keeps the keyboard open when the shopper presses a button or anything else that isn't a field. */
export function keepInputFocus(event: MouseEvent) {
  if (!onField(event)) event.preventDefault();
}

/**
 * Closes the keyboard after a tap outside all fields. A tap on a `Tappable` doesn't reach this handler, so the keyboard
 * stays open.
 */
export function dropInputFocus(event: MouseEvent) {
  if (!onField(event)) (document.activeElement as HTMLElement | null)?.blur();
}
