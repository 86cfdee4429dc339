import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';

/** Asks for the signed-in user's account. What shows it follows `HomeUserIndexRequest.listen`. */
export async function loadUserIndex({ quiet = false } = {}) {
  if (!ZelvoBaseApp.getToken()) return;
  const request = new HomeUserIndexRequest();
  await (quiet ? request.handle() : ZelvoBaseApp.whileLoading(request.handle()));
  if (!request.getDataInfo() && request.isOfPresentUser) tellFailure(request, { toast: 'error' });
}
