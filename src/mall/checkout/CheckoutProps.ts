import type { Id } from '@/models/json';
import type { CheckoutType } from './SubmitMaterialOrderDataManager';
import type { SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

export interface CheckoutProps {
  data: SubmitMaterialOrderModel;
  /** 0 from the cart, 1 bought at once, 2 an order that exists already. */
  type: CheckoutType;
  /** The flash sale; for an order that exists, its "extension_id". */
  secId?: Id | string;
  /** The goods bought at once, or the order that exists. */
  goodsId?: string;
  goodsNum?: number;
}
