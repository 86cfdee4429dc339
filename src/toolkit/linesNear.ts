/** How far the list is built before and after the visible part, in screen heights. */
const reach = 1.5;
/** More lines are built when less than this is left before or after the visible part, in screen heights. */
const reserve = 0.75;

export interface BuiltLines {
  /** The lines from `first` up to, but not including, `last` are built. */
  first: number;
  last: number;
  /** Space (px) reserved for the lines before `first`. */
  above: number;
}

/**
 * Returns which of the `count` lines of a list must be built when it is scrolled to `top`, or undefined if the current
 * ones are enough. `places` are the offsets at which the built lines start, followed by the end of the last one. All
 * other lines are assumed to be of average height.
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
    // After a jump, none of the built lines is visible.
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
