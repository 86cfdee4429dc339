import { askDevice } from './device';

/** A place on the mall's map; without coordinates when the phone could not find out where it is. */
export interface Location {
  latitude?: number;
  longitude?: number;
}

/** Where the phone is now, or nothing when the user doesn't allow to ask. */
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
