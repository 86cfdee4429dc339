/** In screens: so much of a list is built before and after what is seen … */
const reach = 1.5;
/** … and more is built when less than this is left. */
const reserve = 0.75;

export interface BuiltLines {
  /** The lines from `first` on, up to but without `last`, are built. */
  first: number;
  last: number;
  /** The room that is kept free for the lines before `first`. */
  above: number;
}

/**
 * Which lines of a list of `count` must be built when it stands at `top`; nothing while the present ones do.
 * `places` tells where each of these begins, and where the last one ends. The others are guessed to be as long.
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
    // After a jump nothing that is built is in sight.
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
