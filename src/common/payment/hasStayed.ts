import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Route } from '@/toolkit/pageStack';

/** Before money is asked for: who has left the page meanwhile hears that none is taken. */
export function hasStayed({ isWanted }: Route) {
  if (!isWanted) ZelvoBaseApp.showAndDismiss('normal', '已返回，没有提交');
  return isWanted;
}
