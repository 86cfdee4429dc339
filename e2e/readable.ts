import type { Page } from '@playwright/test';

/** What a shopper couldn't read or see on the screen: pale text, cut text, missing pictures. */
export function unreadable(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    type Color = [number, number, number, number];
    const context = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

    function toColor(css: string): Color {
      context.clearRect(0, 0, 1, 1);
      context.fillStyle = css;
      context.fillRect(0, 0, 1, 1);
      const [red = 0, green = 0, blue = 0, alpha = 0] = context.getImageData(0, 0, 1, 1).data;
      return [red, green, blue, alpha / 255];
    }

    const over = (top: Color, ground: Color) =>
      top.map((value, index) => (index < 3 ? value * top[3] + ground[index]! * (1 - top[3]) : 1)) as Color;

    function brightness(color: Color) {
      const [red, green, blue] = color.map((value) => {
        const part = value / 255;
        return part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4;
      });
      return 0.2126 * red! + 0.7152 * green! + 0.0722 * blue!;
    }

    function contrast(one: Color, other: Color) {
      const [dark, light] = [brightness(one), brightness(other)].sort((a, b) => a - b);
      return (light! + 0.05) / (dark! + 0.05);
    }

    /** A gradient gives one ground for each of its colours; what lies on a picture isn't judged. */
    function groundsOf(element: Element | null): Color[] {
      if (!element) return [[255, 255, 255, 1]];
      const { backgroundColor, backgroundImage } = getComputedStyle(element);
      if (backgroundImage.includes('url(')) return [];
      const stops = backgroundImage.match(/(?:rgba?|oklab|oklch|color)\([^)]*\)/g) ?? [backgroundColor];
      return stops.flatMap((stop) => {
        const color = toColor(stop);
        return color[3] === 1 ? [color] : groundsOf(element.parentElement).map((below) => over(color, below));
      });
    }

    const faults: string[] = [];
    const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    while (texts.nextNode()) {
      const text = texts.currentNode.textContent!.trim();
      const element = texts.currentNode.parentElement!;
      if (!text || !element.checkVisibility({ checkOpacity: true, checkVisibilityCSS: true })) continue;
      const style = getComputedStyle(element);
      const color = toColor(style.color);
      const worst = Math.min(...groundsOf(element).map((ground) => contrast(over(color, ground), ground)));
      if (worst < 3) faults.push(`"${text}" has a contrast of ${worst.toFixed(2)}`);

      const range = document.createRange();
      range.selectNodeContents(texts.currentNode);
      const { left, right, top, bottom } = range.getBoundingClientRect();
      const ellipsis = style.textOverflow === 'ellipsis' || style.webkitLineClamp !== 'none';
      for (let box: Element | null = element; box && !ellipsis; box = box.parentElement) {
        const { overflowX, overflowY } = getComputedStyle(box);
        const room = box.getBoundingClientRect();
        const cutAcross = overflowX === 'hidden' && (left < room.left - 1 || right > room.right + 1);
        const cutDown = overflowY === 'hidden' && (top < room.top - 1 || bottom > room.bottom + 1);
        const isOutside =
          left >= room.right || right <= room.left || top >= room.bottom || bottom <= room.top;
        // What scrolls, or waits for its turn beside the page of a carousel, may lie out of sight.
        if (overflowY === 'auto' || overflowX === 'auto' || isOutside) break;
        if (cutAcross || cutDown) {
          faults.push(`"${text}" is cut off`);
          break;
        }
      }
    }
    for (const image of document.images) {
      if (image.complete && image.naturalWidth === 0) faults.push(`${image.getAttribute('src')} is missing`);
    }
    return faults;
  });
}
