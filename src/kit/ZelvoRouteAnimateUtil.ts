import type { RouteOptions } from '@/toolkit/pageStack';

export const ZelvoRouteAnimateUtil = {
  /** Returns the options for `pageStack.push` with which a page grows from the middle of the screen. */
  createScaleTransition: (): RouteOptions => ({ transition: 'scale' }),
};
