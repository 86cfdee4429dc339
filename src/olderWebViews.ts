// Adds functions that the oldest supported web views (Chromium 90, iOS 15.4) lack. Only web views without these
// functions load this file, and they load it before the module runs (see `tools/olderWebViews.ts`). The types below
// allow the module to use these functions. The compiler rejects all other functions that are newer than ES2021.
import 'core-js/es/array/at';
import 'core-js/es/array/find-last';
import 'core-js/es/array/find-last-index';
import 'core-js/es/array/to-reversed';
import 'core-js/es/array/to-sorted';
import 'core-js/es/array/with';
import 'core-js/es/object/has-own';

interface NewerFunctions<T> {
  at(index: number): T | undefined;
  findLast<S extends T>(isIt: (value: T, index: number) => value is S): S | undefined;
  findLast(isIt: (value: T, index: number) => unknown): T | undefined;
  findLastIndex(isIt: (value: T, index: number) => unknown): number;
  toReversed(): T[];
  toSorted(order?: (one: T, other: T) => number): T[];
  with(index: number, value: T): T[];
}

declare global {
  interface Array<T> extends NewerFunctions<T> {}
  interface ReadonlyArray<T> extends NewerFunctions<T> {}
  interface ObjectConstructor {
    hasOwn(thing: object, key: PropertyKey): boolean;
  }
}
