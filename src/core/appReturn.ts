import { ZelvoEventBus } from './ZelvoEventBus';

/** The shopper has come back from a page of the app, where they may have changed data that the module shows. */
export class AppReturnEvent {}

/** Time (ms) that the app's page may take to appear. Until then, a tap doesn't mean that the shopper is back. */
const opening = 1000;

let isAway = false;
/**
 * The time from which a touch means that the shopper is back. This is needed for pages of the app that cover only a
 * part of the module: closing them fires no `visibilitychange`.
 */
let touchMeansBackAfter = Number.POSITIVE_INFINITY;

export function leaveForApp() {
  isAway = true;
  touchMeansBackAfter = performance.now() + opening;
}

function tell() {
  touchMeansBackAfter = Number.POSITIVE_INFINITY;
  ZelvoEventBus.eventBus.fire(new AppReturnEvent());
}

/** Fires an `AppReturnEvent` whenever the shopper comes back from a page of the app. */
export function watchReturns() {
  document.addEventListener('visibilitychange', () => {
    if (!isAway || document.visibilityState === 'hidden') return;
    isAway = false;
    tell();
  });
  document.addEventListener('pointerdown', () => performance.now() > touchMeansBackAfter && tell(), true);
}
