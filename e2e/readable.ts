import type { Page } from '@playwright/test';

/** Returns what a shopper can't read or see on the screen: pale text, cut-off text, missing pictures. */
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

    /**
     * Returns the colours behind an element: all colours of a gradient, but none for a picture, so that text on it
     * isn't checked.
     */
    function groundsOf(element: Element | null): Color[] {
      if (!element) return [[255, 255, 255, 1]];
      const { backgroundColor, backgroundImage } = getComputedStyle(element);
      if (backgroundImage.includes('url(')) return [];
      const stops = backgroundImage.match(/(?:rgba?|oklab|oklch|color)\([^)]*\)/g) ?? [backgroundColor];
      return stops.flatMap((stop) => {
        const color = toColor(stop);
        return color[3] === 1 ? [color] : groundsOf(parentOf(element)).map((below) => over(color, below));
      });
    }

    /** Returns the parent element. HTML from the mall is in a shadow root, so its parent is the host of that root. */
    const parentOf = (node: Node) =>
      node.parentElement ?? (node.getRootNode() as Partial<ShadowRoot>).host ?? null;

    function* textsIn(root: Node): Generator<Text> {
      const nodes = document.createTreeWalker(root, NodeFilter.SHOW_TEXT | NodeFilter.SHOW_ELEMENT);
      while (nodes.nextNode()) {
        const { currentNode } = nodes;
        if (currentNode instanceof Text) yield currentNode;
        else if ((currentNode as Element).shadowRoot) yield* textsIn((currentNode as Element).shadowRoot!);
      }
    }

    const faults: string[] = [];
    for (const node of textsIn(document.body)) {
      const text = node.data.trim();
      const element = parentOf(node)!;
      if (!text || !element.checkVisibility({ checkOpacity: true, checkVisibilityCSS: true })) continue;
      if (element.matches('.sr-only')) continue;
      const style = getComputedStyle(element);
      const color = toColor(style.color);
      const worst = Math.min(...groundsOf(element).map((ground) => contrast(over(color, ground), ground)));
      if (worst < 3) faults.push(`"${text}" has a contrast of ${worst.toFixed(2)}`);

      const range = document.createRange();
      range.selectNodeContents(node);
      const { left, right, top, bottom } = range.getBoundingClientRect();
      const ellipsis = style.textOverflow === 'ellipsis' || style.webkitLineClamp !== 'none';
      for (let box: Element | null = element; box && !ellipsis; box = parentOf(box)) {
        const { overflowX, overflowY } = getComputedStyle(box);
        const room = box.getBoundingClientRect();
        const cutAcross = overflowX === 'hidden' && (left < room.left - 1 || right > room.right + 1);
        const cutDown = overflowY === 'hidden' && (top < room.top - 1 || bottom > room.bottom + 1);
        const isOutside =
          left >= room.right || right <= room.left || top >= room.bottom || bottom <= room.top;
        // Text may be out of sight in a scrolling list, or on the next page of a carousel.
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

/** Returns what a screen reader can't reach or name: controls inside a button, and controls without a name. */
export function unreachable(page: Page): Promise<string[]> {
  return page.evaluate(() => {
    const controls =
      'button, a[href], input:not([type=hidden], [type=file]), textarea, select, [role=button], [role=link], [role=checkbox], [role=radio], [role=switch], [role=tab], [role=option], [role=slider]';
    const buttons = 'button, a[href], [role=button], [role=link], [role=checkbox], [role=radio], [role=tab]';

    /** Returns what a screen reader says: the texts and names inside the node, except those hidden from it. */
    function nameOf(node: Node): string {
      if (node instanceof Text) return node.data.trim();
      if (!(node instanceof Element) || node.matches('[aria-hidden=true], title:empty')) return '';
      const own =
        node.getAttribute('aria-label') ?? node.getAttribute('alt') ?? node.getAttribute('placeholder');
      const label = (node as HTMLInputElement).labels?.[0];
      return (
        own?.trim() ||
        (label && label !== node && label.textContent?.trim()) ||
        [...node.childNodes].map(nameOf).join('')
      );
    }

    const faults: string[] = [];
    for (const control of document.querySelectorAll(controls)) {
      const isSeen = control.checkVisibility({ checkVisibilityCSS: true, checkOpacity: true });
      if (!isSeen || control.closest('[inert], [aria-hidden=true], [readonly]')) continue;
      const around = control.parentElement!.closest(buttons);
      const name = nameOf(control);
      const place =
        name ||
        `<${control.outerHTML.replace(/>.*/s, '').slice(1, 160)}> in "${nameOf(control.parentElement!).slice(0, 30)}"`;
      if (!name) faults.push(`no name: ${place}`);
      if (around) faults.push(`inside the button "${nameOf(around).slice(0, 30)}": ${place}`);
    }
    return faults;
  });
}
