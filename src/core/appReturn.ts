import { ZelvoEventBus } from './ZelvoEventBus';

/**
 * Fired when the shopper comes back from one of the app's own pages. They might have changed data there, such as
 * an address.
 */
export class AppReturnEvent {}

/**
 * Time (ms) that a page of the app can take to appear. Taps during this time don't mean that the shopper has come back.
 */
const opening = 1000;

let isAway = false;
/**
 * Time (`performance.now()`) after which a touch in the module means that the shopper has come back. This is needed for
 * pages of the app that cover only part of the module, because closing them fires no `visibilitychange`.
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
