/** Puts a text on the clipboard and tells whether that worked. Call it inside the tap. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    // Missing on an insecure origin, or not allowed in this web view.
    return copyBySelection(text);
  }
}

function copyBySelection(text: string) {
  const focused = document.activeElement;
  const area = document.createElement('textarea');
  area.value = text;
  area.readOnly = true; // else the keyboard would come up
  area.style.cssText = 'position: fixed; opacity: 0; user-select: text';
  document.body.append(area);
  area.select();
  const copied = document.execCommand('copy');
  area.remove();
  if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  return copied;
}
