import type { Route } from '@/toolkit/pageStack';
import { ZelvoBaseApp } from '../ZelvoBaseApp';

/**
 * Returns whether the shopper is still on the page. If not, a toast says that nothing was submitted. Call this before
 * every request that moves money.
 */
export function checkStillHere({ isWanted }: Route) {
  if (!isWanted) ZelvoBaseApp.showAndDismiss('normal', '已返回，没有提交');
  return isWanted;
}
