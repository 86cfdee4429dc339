import { currentLocation, type Location } from '@/platform/location';

let last: Location | undefined;

/** Returns the location that was found last, for requests that need one; undefined before the first. */
export const lastLocation = () => last;

/** Returns the phone's location, or undefined if the shopper doesn't allow it; `lastLocation` then stays the same. */
export async function locateShopper(): Promise<Location | undefined> {
  const found = await currentLocation();
  if (found?.latitude !== undefined) last = found;
  return found;
}
