import type { AfterSaleApplyModel, AfterSaleType } from './afterSaleModels';

export interface ApplicationAction {
  text: string;
  does: 'withdraw' | 'applyAgain' | 'enterShipment' | 'showShipment';
}

/** Returns the button for the next step of a refund or return, or undefined if there is no next step. */
export function applicationAction(
  type: AfterSaleType,
  { agree_apply = 0, return_status, refound_status, is_invoice_no }: AfterSaleApplyModel,
): ApplicationAction | undefined {
  const withdraw: ApplicationAction = { text: '撤销申请', does: 'withdraw' };
  if (type === 'refund') {
    if (agree_apply === 1) return undefined;
    return return_status === 6 ? { text: '再次申请', does: 'applyAgain' } : withdraw;
  }
  if (agree_apply === 0) return withdraw;
  const isSent = is_invoice_no === 1;
  const text = isSent ? '查看物流' : '已寄出';
  if (refound_status === 6) return { text, does: 'applyAgain' };
  return { text, does: isSent ? 'showShipment' : 'enterShipment' };
}
