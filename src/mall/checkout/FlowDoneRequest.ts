import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';

export class FlowDoneRequest extends ZelvoBaseRequest<
  Params<
    | 'rec_id'
    | 'pay_id'
    | 'address_id'
    | 'shipping_id'
    | 'bonus'
    | 'integral'
    | 'inv_type'
    | 'inv_payee'
    | 'inv_content'
    | 'need_inv'
    | 'inv_tax_no'
    | 'inv_title_type'
    | 'user_coupon_id'
    | 'value_card_id'
    | 'postscript'
    | 'shield_type'
  >
> {
  endpoint = 'flow/done';
}
