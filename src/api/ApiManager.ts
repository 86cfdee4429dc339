import type { AppDeviceAbstract } from './AppDeviceAbstract';

/** The settings that all requests share. A request's token is its own and never stands here. */
export class ApiManager {
  /** Ends in "?url=", so that an endpoint can follow. */
  BaseUrl = '';
  ApiVersion = '1.14';
  /** Signs addresses; empty means that none is signed. */
  ApiKey = '';

  constructor(readonly device?: AppDeviceAbstract) {}

  /** The headers of a call, without those that have no value. */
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
