/*
 * Lists the kinds of feedback with the codes "1" to "7" and accepts feedback without keeping it.
 */
import { endpoint } from '../server/endpoint';

const types = ['商品问题', '物流配送', '支付问题', '售后服务', '账号安全', '功能建议', '其他'];

endpoint('feedback/type', () =>
  types.map((type_name, index) => ({ type_name, type_code: String(index + 1) })),
);

endpoint('feedback/create', () => null);
