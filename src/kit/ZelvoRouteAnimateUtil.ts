import type { RouteOptions } from '@/toolkit/pageStack';

export const ZelvoRouteAnimateUtil = {
  /** Returns options for `pageStack.push` that make a page grow from the middle of the screen. */
  createScaleTransition: (): RouteOptions => ({ transition: 'scale' }),
};
