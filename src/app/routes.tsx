import { pages } from '@/pages';
import { AppRoute } from './AppRoute';

/** A page that needs more than its builder gives reads it from the launch object's "params". */
export function registeredRoutes(): AppRoute {
  const route = new AppRoute();
  route.registerRoute('privacy', () => <pages.ZelvoPrivacyRightsPage isOnlyView={false} />);
  route.registerRoute('history', () => <pages.ZelvoGoodsBrowseHistoryPage />);
  return route;
}
