const paleName = /White|Navigation|BGColor|Transparent|^#f/i;

/** In what a text is written on a ground of this CSS colour; none where it's the page that shines through. */
export function inkOn(color: string): 'white' | 'black' | undefined {
  // The build draws pages without a document that knows the colours; it goes by the name.
  if (typeof document === 'undefined') return paleName.test(color) ? undefined : 'white';
  const probe = document.createElement('i');
  probe.style.color = color;
  document.body.append(probe);
  const [red = 0, green = 0, blue = 0, alpha = 1] = getComputedStyle(probe)
    .color.match(/[\d.]+/g)!
    .map(Number);
  probe.remove();
  if (alpha < 0.5) return undefined;
  const [r, g, b] = [red, green, blue].map((value) => (value / 255) ** 2.2) as [number, number, number];
  // White where it reaches a contrast of 3.
  return 0.2126 * r + 0.7152 * g + 0.0722 * b < 0.3 ? 'white' : 'black';
}
