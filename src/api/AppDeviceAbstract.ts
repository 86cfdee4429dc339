/** The phone's type and ids. Every request sends them as headers. */
export abstract class AppDeviceAbstract {
  abstract device_client: string;
  abstract device_code: string;
  device_udid?: string;
  device_sn?: string;
}

export class VandrelAndroidDevice extends AppDeviceAbstract {
  device_client = 'android';
  device_code = '4001';
}

export class VandreliPhoneDevice extends AppDeviceAbstract {
  device_client = 'iphone';
  device_code = '4002';
}
