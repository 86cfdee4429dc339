import { ApiManager } from './ApiManager';
import type { AppDeviceAbstract } from './AppDeviceAbstract';

/** The settings for all requests. They are created from the launch object at startup. */
export const ZelvoRequestManager: { device?: AppDeviceAbstract; manager: ApiManager } = {
  manager: new ApiManager(),
};
