const side = 32;

/** Returns the colour that covers most of a picture. Throws if the module can't load the picture or read its pixels. */
export async function dominantColor(url: string): Promise<string> {
  const picture = Object.assign(new Image(), { crossOrigin: 'anonymous', src: url });
  await picture.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  const context = canvas.getContext('2d')!;
  context.drawImage(picture, 0, 0, side, side);
  const { data } = context.getImageData(0, 0, side, side);

  // Similar shades count as one colour.
  const groups = new Map<string, number[][]>();
  for (let at = 0; at < data.length; at += 4) {
    const shade = [...data.slice(at, at + 3)];
    const name = shade.map((part) => part >> 5).join();
    groups.set(name, [...(groups.get(name) ?? []), shade]);
  }
  const [largest = []] = [...groups.values()].sort((one, other) => other.length - one.length);
  const mean = (part: number) =>
    Math.round(largest.reduce((sum, shade) => sum + shade[part]!, 0) / largest.length);
  return `rgb(${mean(0)}, ${mean(1)}, ${mean(2)})`;
}
