import { BusinessWriteOffLogModel, SellerPayLog } from '@/locallife/models/merchantAnswers';
import { NearbyPagedRequest } from './NearbyPagedRequest';

/** Loads the payments that the merchant's store has received. */
export class SellerPayLogRequest extends NearbyPagedRequest<SellerPayLog> {
  endpoint = 'seller/pay/log';
  protected model = SellerPayLog;

  protected override pageParameters(page: number) {
    return { page };
  }
}

/** Loads the vouchers that were redeemed at the merchant's store. */
export class BusinessWriteoffLogRequest extends NearbyPagedRequest<BusinessWriteOffLogModel> {
  endpoint = 'business/writeoff/log';
  protected model = BusinessWriteOffLogModel;
}
