import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { isObject, type JsonObject } from '@/models/json';

/**
 * Prepares a WeChat payment for the "value tree". This is a separate web application with its own server, whose
 * responses have a different format from the mall's.
 */
export class PayTreeRequest extends ZelvoBaseRequest<{ order_sn: string; user_id: string }> {
  endpoint = '';

  constructor(data: { order_sn: string; user_id: string }) {
    super(data);
    const baseUrl = GlobalParams.current?.getTreeServer;
    this.setApiUrl('/tree_index.php?act=pay_tree', { baseUrl, wholeUrl: true });
  }

  /** The parameters that the app needs to open WeChat. Undefined if the payment couldn't be prepared. */
  get wxpay(): JsonObject | undefined {
    const data = this.getData();
    if (this.response?.data.code !== 'success' || !isObject(data)) return undefined;
    const { appid, partnerid, prepayid, noncestr, timestamp, sign, version } = data;
    return {
      appid,
      partnerid,
      prepayid,
      package: data.package,
      noncestr,
      timestamp,
      sign,
      canPay: version,
    };
  }
}
