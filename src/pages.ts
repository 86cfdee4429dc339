import { lazyView } from './toolkit/lazyView';

/**
 * Every page that another room may open. Each is fetched when it is first opened, so that a start loads the
 * code of one page alone: `pageStack.push(<pages.ZelvoPrivacyRightsPage isOnlyView />)`.
 */
export const pages = {
  UnKnowRoutePage: lazyView(() => import('./app/UnKnowRoutePage').then((m) => m.UnKnowRoutePage)),
  ZelvoPrivacyRightsPage: lazyView(() =>
    import('./common/ZelvoPrivacyRightsPage').then((m) => m.ZelvoPrivacyRightsPage),
  ),
  ZelvoImageGalleryPage: lazyView(() =>
    import('./common/ZelvoImageGalleryPage').then((m) => m.ZelvoImageGalleryPage),
  ),
};
