/** What the mall is told about the phone. */
export class AppDeviceAbstract {
  device_udid?: string;
  device_sn?: string;

  constructor(
    readonly device_client: string,
    readonly device_code: string,
  ) {}
}
