import { askDevice } from './device';

/** A location in the coordinate system of the mall's map. It is empty if the phone couldn't find its location. */
export interface Location {
  latitude?: number;
  longitude?: number;
}

/** Returns the phone's current location, or undefined if the shopper doesn't allow access to it. */
export async function currentLocation(): Promise<Location | undefined> {
  return askDevice('Location', undefined, browserLocation).catch(() => ({}));
}

function browserLocation() {
  return new Promise<Location | undefined>((resolve) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve({ latitude: coords.latitude, longitude: coords.longitude }),
      (error) => resolve(error.code === error.PERMISSION_DENIED ? undefined : {}),
      { timeout: 15_000, maximumAge: 60_000 },
    );
  });
}
