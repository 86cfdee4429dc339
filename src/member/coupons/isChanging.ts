import { changes, isSameThing } from '@/common/changes/things';

/** Whether the mall is being asked to change this. */
export const isChanging = (thing: object) =>
  changes.some((one) => one.endedAt === Number.POSITIVE_INFINITY && isSameThing(one.thing, thing));
