// What web views from Chromium 90 and iOS 15.4 on lack, and the sources use. Those alone load this file, before the
// module runs (`tools/olderWebViews.ts`). The compiler knows the functions of ES2021 and these.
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
