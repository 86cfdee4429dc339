import type { AppDeviceAbstract } from './AppDeviceAbstract';

/** The settings that all requests share. The login token isn't among them: each request passes its own. */
export class ApiManager {
  /** Base address of the mall's API. It ends in "?url=", and the endpoint follows. */
  BaseUrl = '';
  ApiVersion = '1.14';
  /** Key for signing the URLs of requests (`signedUrl`). If it is empty, they aren't signed. */
  ApiKey = '';

  constructor(readonly device?: AppDeviceAbstract) {}

  /** Returns the headers of a request, without those that have no value. */
  apiHeader(token?: string): Record<string, string> {
    const { device } = this;
    const headers = {
      'device-client': device?.device_client,
      'device-code': device?.device_code,
      'device-udid': device?.device_udid,
      'device-sn': device?.device_sn,
      'api-version': this.ApiVersion,
      'x-mavrin-authorization': token,
    };
    return Object.fromEntries(
      Object.entries(headers).filter((entry): entry is [string, string] => !!entry[1]),
    );
  }
}
