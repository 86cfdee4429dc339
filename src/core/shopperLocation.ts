import { currentLocation, type Location } from '@/platform/location';

let last: Location | undefined;

/** Returns the last known location, or undefined if no location has been found yet. */
export const lastLocation = () => last;

/**
 * Returns the phone's current location, or undefined if the shopper doesn't allow it. If no location was found,
 * `lastLocation` still returns the previous one.
 */
export async function locateShopper(): Promise<Location | undefined> {
  const found = await currentLocation();
  if (found?.latitude !== undefined) last = found;
  return found;
}
