import { Notifier } from './Notifier';

/**
 * Height (px) of the part of the page that can't be seen while the keyboard is open. In styles, use `--keyboard-inset`
 * for the part below the visible area, and `--keyboard-above` for the part above it.
 */
export const keyboardInset = new Notifier(0);

let watching = false;
let width = 0;
let height = 0;

/** Starts measuring the keyboard. Called when a text field appears, because the keyboard can't open before that. */
export function watchKeyboard() {
  if (watching) return;
  watching = true;
  measure();
  visualViewport?.addEventListener('resize', measure);
  visualViewport?.addEventListener('scroll', measure);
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
  // iPhones move the whole page up when the keyboard opens, so a part of it is above the screen.
  const above = Math.min(Math.round(visualViewport!.offsetTop), inset);
  style.setProperty('--keyboard-above', `${above}px`);
  style.setProperty('--keyboard-inset', `${inset - above}px`);
  // When the keyboard opens, some web views shrink the whole document, while in others the keyboard covers its lower
  // part. With a fixed height, pages look the same in both cases.
  style.height = inset > 0 ? `${height}px` : '';
  keyboardInset.value = inset;
}
