import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Route } from '@/toolkit/pageStack';

/**
 * Returns whether the shopper is still on the page, before a request that moves money. If not, a toast says that
 * nothing was submitted.
 */
export function checkStillHere({ isWanted }: Route) {
  if (!isWanted) ZelvoBaseApp.showAndDismiss('normal', '已返回，没有提交');
  return isWanted;
}
