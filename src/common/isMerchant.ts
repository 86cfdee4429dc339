import { ask } from './ask';

/** Whether the shopper's account sells in the mall; nothing, and a toast, when that can't be told. */
export async function isMerchant(): Promise<boolean | undefined> {
  const request = await ask('user/checked/seller', {}, { failure: '请求失败' });
  if (!request) return undefined;
  const isSeller = request.getData() ?? false;
  return typeof isSeller === 'boolean' ? isSeller : undefined;
}
