import { Notifier } from './Notifier';

/** How much of the screen the keyboard covers from below; `--keyboard-inset` in styles. */
export const keyboardInset = new Notifier(0);

let watching = false;
let width = 0;
let height = 0;

/** Called by every field; before there is one, no keyboard can open. */
export function watchKeyboard() {
  if (watching) return;
  watching = true;
  measure();
  visualViewport?.addEventListener('resize', measure);
}

function measure() {
  const { innerWidth, visualViewport } = window;
  const visible = Math.round(visualViewport!.height * visualViewport!.scale);
  const typing = document.activeElement?.matches('input, textarea');
  if (!typing || innerWidth !== width || visible > height) {
    width = innerWidth;
    height = visible;
  }
  const inset = height - visible;
  const { style } = document.documentElement;
  style.setProperty('--keyboard-inset', `${inset}px`);
  // Some web views shrink the whole document for the keyboard, others lay it over. With its height held,
  // a page finds the same in both.
  style.height = inset > 0 ? `${height}px` : '';
  keyboardInset.value = inset;
}
