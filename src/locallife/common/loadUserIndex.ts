import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askedFromHere, tellFailure } from '@/common/ask';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';

/** Asks for the signed-in user's account. What shows it follows `HomeUserIndexRequest.listen`. */
export async function loadUserIndex({ quiet = false } = {}) {
  if (!ZelvoBaseApp.getToken()) return undefined;
  const request = new HomeUserIndexRequest();
  const stillAsked = askedFromHere();
  await (quiet ? request.handle() : ZelvoBaseApp.whileLoading(request.handle()));
  const account = request.getDataInfo();
  if (!account && request.isOfPresentUser && stillAsked()) tellFailure(request, { toast: 'error' });
  return account;
}
