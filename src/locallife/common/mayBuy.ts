import { OLUserCheckRequest } from '@/api/OLGoodsDetailRequest';
import { tellFailure } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';

/** Returns whether the user is allowed to buy. Merchants aren't, and a toast tells them so. */
export async function mayBuy(page: { isOnTop: boolean }) {
  const request = new OLUserCheckRequest();
  const isSeller = await ZelvoBaseApp.whileLoading(request.check());
  if (!page.isOnTop) return false;
  if (isSeller === undefined) tellFailure(request, { failure: '请求失败' });
  else if (isSeller) ZelvoBaseApp.showAndDismiss('normal', '当前账号为商家用户，无法购买');
  return isSeller === false;
}
