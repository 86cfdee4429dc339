import { ApiManager } from './ApiManager';
import type { AppDeviceAbstract } from './AppDeviceAbstract';

/** What the start-up configured for all requests. */
export const ZelvoRequestManager: { device?: AppDeviceAbstract; manager: ApiManager } = {
  manager: new ApiManager(),
};
