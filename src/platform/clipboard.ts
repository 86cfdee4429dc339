/** Copies text to the clipboard and returns whether that worked. Browsers allow copying only in a tap handler. */
export async function copyText(text: string): Promise<boolean> {
  try {
    await navigator.clipboard.writeText(text);
    return true;
  } catch {
    // `navigator.clipboard` is missing on pages without HTTPS, and some web views don't allow its use.
    return copyBySelection(text);
  }
}

function copyBySelection(text: string) {
  const focused = document.activeElement;
  const area = document.createElement('textarea');
  area.value = text;
  // A writable field would open the keyboard.
  area.readOnly = true;
  area.style.cssText = 'position: fixed; opacity: 0; user-select: text';
  document.body.append(area);
  area.select();
  const copied = document.execCommand('copy');
  area.remove();
  if (focused instanceof HTMLElement) focused.focus({ preventScroll: true });
  return copied;
}
