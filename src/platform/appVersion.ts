import { askDevice } from './device';

/** The version name of the native app, such as "1.2.3"; a browser has none. */
export const appVersion = () => askDevice<string | undefined>('AppVersion', undefined, async () => undefined);
