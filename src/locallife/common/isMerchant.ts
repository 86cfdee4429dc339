import { OLUserCheckRequest } from '@/api/OLGoodsDetailRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';

/** Whether the shopper's account sells in the mall; nothing, and a toast, when that can't be told. */
export async function isMerchant(): Promise<boolean | undefined> {
  const request = new OLUserCheckRequest();
  const isSeller = await ZelvoBaseApp.whileLoading(request.check());
  if (isSeller === undefined) tellFailure(request, { failure: '请求失败' });
  return isSeller;
}
