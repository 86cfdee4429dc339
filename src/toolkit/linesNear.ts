/** How much of the list is rendered above and below the visible part, in screen heights. */
const reach = 1.5;
/** If less than this (in screen heights) is rendered above or below the visible part, more lines are rendered. */
const reserve = 0.75;

export interface BuiltLines {
  /** Index of the first rendered line. `last` is the index after the last rendered line. */
  first: number;
  last: number;
  /** Height (px) of the empty space that replaces the lines before `first`. */
  above: number;
}

/**
 * Returns which lines of a list must be rendered when the list is scrolled to `top`, or undefined if nothing has to
 * change. A line is one item, or several items side by side. `places` contains the offset (px) at which each rendered
 * line starts and, as its last entry, the offset at which the last rendered line ends. `count` is the total number of
 * lines. All other lines are assumed to have average height.
 */
export function linesNear(
  { first, last, above }: BuiltLines,
  places: number[],
  count: number,
  top: number,
  screen: number,
): BuiltLines | undefined {
  const begin = places[0]!;
  const end = places.at(-1)!;
  const length = (end - begin) / (last - first);
  if (!screen || !(length > 0)) return undefined;
  const bottom = top + screen;
  const linesIn = (way: number) => Math.ceil(way / length);

  const isBefore = bottom < begin && first > 0;
  if (isBefore || (top > end && last < count)) {
    // The list has jumped so far that none of the rendered lines is visible. `seen` is the estimated index of the first
    // visible line.
    const seen = isBefore ? first * Math.max(1 - (begin - top) / above, 0) : last + (top - end) / length;
    const start = Math.max(Math.floor(Math.min(seen, count)) - linesIn(reach * screen), 0);
    return {
      first: start,
      last: Math.min(start + linesIn((1 + 2 * reach) * screen), count),
      above: isBefore ? (above / first) * start : above + end - begin + (start - last) * length,
    };
  }

  const before = top - begin;
  const after = end - bottom;
  const lacksBefore = first > 0 && before < reserve * screen;
  const lacksAfter = last < count && after < reserve * screen;
  if (!lacksBefore && !lacksAfter) return undefined;
  const farBefore = places.slice(1).filter((lineEnd) => lineEnd < top - reach * screen).length;
  const farAfter = places.slice(0, -1).filter((lineStart) => lineStart > bottom + reach * screen).length;
  return {
    first: lacksBefore ? Math.max(first - linesIn(reach * screen - before), 0) : first + farBefore,
    last: lacksAfter ? Math.min(last + linesIn(reach * screen - after), count) : last - farAfter,
    above,
  };
}
