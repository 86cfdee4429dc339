import { askDevice } from './device';

/** Returns the version of the app, such as "1.2.3", or undefined if the module runs in a browser without the app. */
export const appVersion = () => askDevice<string | undefined>('AppVersion', undefined, async () => undefined);
