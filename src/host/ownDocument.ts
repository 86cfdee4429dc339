/**
 * The app gives the login to whatever page stands in the module's view. So no tap and no form leads that view
 * elsewhere; what may leave the module goes through `openLink`.
 */
export function stayInDocument() {
  const stop = (event: Event) => {
    const isLink = (target: EventTarget) => /^(a|area)$/.test((target as Element).localName);
    if (event.type === 'submit' || event.composedPath().some(isLink)) event.preventDefault();
  };
  // Before any view can keep the event to itself.
  for (const type of ['click', 'auxclick', 'submit']) addEventListener(type, stop, { capture: true });
}
