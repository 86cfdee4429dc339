import { expect, test } from 'vitest';
import { type BuiltLines, linesNear } from './linesNear';

const screen = 700;
const heights = Array.from({ length: 500 }, (_, line) => (line % 50 < 10 ? 40 : 60 + ((line * 97) % 300)));

/** Adds and removes lines as the list does, until `linesNear` returns no more changes. */
function settle(built: BuiltLines, top: number) {
  for (let steps = 0; ; steps++) {
    expect(steps).toBeLessThan(10);
    const places = [built.above];
    for (const height of heights.slice(built.first, built.last)) places.push(places.at(-1)! + height);
    const next = linesNear(built, places, heights.length, top, screen);
    if (!next) return { built, begin: places[0]!, end: places.at(-1)! };
    // The space above the rendered lines is adjusted as in the real list, so that the remaining lines don't move.
    const added = heights.slice(next.first, built.first).reduce((sum, height) => sum + height, 0);
    const gone = heights.slice(built.first, next.first).reduce((sum, height) => sum + height, 0);
    if (next.above === built.above) next.above += gone - added;
    built = next;
  }
}

test('only the lines on or near the screen are rendered', () => {
  let built: BuiltLines = { first: 0, last: 12, above: 0 };
  const rolled = Array.from({ length: 300 }, (_, step) => step * 250);
  const tops = [...rolled, ...rolled.toReversed(), 30_000, 70_000, 200, 60_000, 0];
  for (const top of tops) {
    const settled = settle(built, top);
    ({ built } = settled);
    if (built.first > 0) expect(settled.begin).toBeLessThan(top - screen / 2);
    if (built.last < heights.length) expect(settled.end).toBeGreaterThan(top + screen * 1.5);
    expect(settled.end - settled.begin).toBeLessThan(9 * screen);
  }
  expect(built.first).toBe(0);
});
