export const onField = (event: MouseEvent) =>
  !!(event.target as Element).closest('input, textarea, select, [contenteditable], [data-selectable]');

/** Keeps the browser from closing the keyboard on a tap outside a field, so that `dropInputFocus` can decide. */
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
