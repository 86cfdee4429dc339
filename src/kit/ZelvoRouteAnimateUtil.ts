import type { RouteOptions } from '@/toolkit/pageStack';

export const ZelvoRouteAnimateUtil = {
  /** For `pageStack.push`: the page grows out of the middle of the screen. */
  createScaleTransition: (): RouteOptions => ({ transition: 'scale' }),
};
