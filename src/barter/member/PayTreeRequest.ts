import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { isObject, type JsonObject } from '@/models/json';

/**
 * Asks the server of the value tree, a web application beside the mall, to prepare a WeChat payment. The answer has a
 * different format from the mall's answers.
 */
export class PayTreeRequest extends ZelvoBaseRequest<{ order_sn: string; user_id: string }> {
  endpoint = '';

  constructor(data: { order_sn: string; user_id: string }) {
    super(data);
    const baseUrl = GlobalParams.current?.getTreeServer;
    this.setApiUrl('/tree_index.php?act=pay_tree', { baseUrl, wholeUrl: true });
  }

  /** What the app needs to open WeChat, or undefined if there is nothing to pay. */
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
