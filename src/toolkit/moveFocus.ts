/**
 * Handles a key press: the arrow keys, Home and End move the focus between the children of the element that has this
 * handler. Returns the index of the newly focused child, or undefined if the focus hasn't moved.
 */
export function moveFocus(event: KeyboardEvent): number | undefined {
  const controls = [...(event.currentTarget as Element).children] as HTMLElement[];
  const at = controls.findIndex((control) => control.contains(document.activeElement));
  const places: Record<string, number> = {
    ArrowLeft: at - 1,
    ArrowUp: at - 1,
    ArrowRight: at + 1,
    ArrowDown: at + 1,
    Home: 0,
    End: controls.length - 1,
  };
  const place = places[event.key];
  if (place === undefined || !controls[place]) return undefined;
  event.preventDefault();
  controls[place].focus({ preventScroll: true });
  return place;
}
