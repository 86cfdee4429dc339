import { currentLocation, type Location } from '@/platform/location';

let last: Location | undefined;

/** Returns the last known location, or undefined if no location has been found yet. */
export const lastLocation = () => last;

/** Returns the phone's current location, like `currentLocation`, and stores it for `lastLocation`. */
export async function locateShopper(): Promise<Location | undefined> {
  const found = await currentLocation();
  if (found?.latitude !== undefined) last = found;
  return found;
}
