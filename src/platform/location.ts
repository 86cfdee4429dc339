import { askDevice } from './device';

/**
 * The phone's location, or an empty object if the phone couldn't find it. The app returns the location in the
 * coordinate system that the mall uses. If the app doesn't provide locations, the browser returns GPS coordinates
 * (WGS 84), which can be some hundred metres off on Chinese maps.
 */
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
