import { ZelvoEventBus } from './ZelvoEventBus';

/** The shopper is back from a page of the app, where he may have changed what the module shows. */
export class AppReturnEvent {}

/** So long (ms) that page may take to come: until then he taps because nothing seems to happen. */
const opening = 1000;

let isAway = false;
/** From then on a touch tells that he is back: the app's pages needn't cover the whole module. */
let touchTells = Number.POSITIVE_INFINITY;

export function leaveForApp() {
  isAway = true;
  touchTells = performance.now() + opening;
}

function tell() {
  touchTells = Number.POSITIVE_INFINITY;
  ZelvoEventBus.eventBus.fire(new AppReturnEvent());
}

/** Tells all pages whenever the shopper comes back. */
export function watchReturns() {
  document.addEventListener('visibilitychange', () => {
    if (!isAway || document.visibilityState === 'hidden') return;
    isAway = false;
    tell();
  });
  document.addEventListener('pointerdown', () => performance.now() > touchTells && tell(), true);
}
