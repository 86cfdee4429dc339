import { currentLocation, type Location } from '@/platform/location';

let last: Location | undefined;

/** Where the phone was when it was last asked: most pages send that along. Nothing before the first answer. */
export const lastLocation = () => last;

/** Asks the phone where it is. Nothing when the shopper doesn't allow it; the last place then stays known. */
export async function locateShopper(): Promise<Location | undefined> {
  const found = await currentLocation();
  if (found?.latitude !== undefined) last = found;
  return found;
}
