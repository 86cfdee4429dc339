/**
 * Prevents links and forms from loading another page into the module's web view, because the app gives the login to any
 * page there. To open a link, use `openLink`.
 */
export function stayInDocument() {
  const stop = (event: Event) => {
    const isLink = (target: EventTarget) => /^(a|area)$/.test((target as Element).localName);
    if (event.type === 'submit' || event.composedPath().some(isLink)) event.preventDefault();
  };
  // The listeners use the capture phase, because a view might stop the event from bubbling.
  for (const type of ['click', 'auxclick', 'submit']) addEventListener(type, stop, { capture: true });
}
