import { ApiManager } from '@/api/ApiManager';
import { VandrelAndroidDevice, VandreliPhoneDevice } from '@/api/AppDeviceAbstract';
import { ZelvoRequestManager } from '@/api/ZelvoRequestManager';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoPrint } from '@/core/ZelvoPrint';
import { ZelvoScreenSizeManager } from '@/kit/ZelvoScreenSizeManager';
import type { JsonObject } from '@/models/json';
import { phoneSystem } from '@/platform/phoneSystem';

function deviceRecord() {
  const system = phoneSystem();
  if (system === 'android') return new VandrelAndroidDevice();
  return system && new VandreliPhoneDevice();
}

/** Applies the settings in the launch object. This happens before the first page is created. */
export const ZelvoBaseConfig = {
  init(map: JsonObject) {
    const params = new GlobalParams();
    GlobalParams.current = params;
    params.initParams(map);
    if (typeof map.debug === 'boolean') ZelvoPrint.isDebug = map.debug;
    const [width, height] = [params.getNativeScreenWidth, params.getNativeScreenHeight];
    if (width > 0 && height > 0) ZelvoScreenSizeManager.setSize(width, height);
    document.documentElement.style.setProperty('--status-bar', `${params.getNativeStatusBarHeight}px`);

    const device = deviceRecord();
    if (device) device.device_udid = params.getDeviceUdid;
    ZelvoRequestManager.device = device;
    const manager = new ApiManager(device);
    manager.BaseUrl = params.getBaseUrl;
    manager.ApiKey = params.getApiKey;
    manager.ApiVersion = params.getApiVersion;
    ZelvoRequestManager.manager = manager;
  },
};
