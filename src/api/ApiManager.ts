import type { AppDeviceAbstract } from './AppDeviceAbstract';

/** The settings that all requests share, except for the login token, which is passed to `apiHeader`. */
export class ApiManager {
  /** Base URL of the mall's API. The URL ends in "?url=", and the endpoint is appended to it. */
  BaseUrl = '';
  ApiVersion = '1.14';
  /** Key for signing the URLs of requests (see `signedUrl`). If the key is empty, URLs aren't signed. */
  ApiKey = '';

  constructor(readonly device?: AppDeviceAbstract) {}

  /** Returns the headers of a request. Headers without a value are left out. */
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
