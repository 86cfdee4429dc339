import { eventBus } from '@/toolkit/EventBus';

/** The module's one bus. Views subscribe with `this.listen`, which ends with them. */
export const ZelvoEventBus = { eventBus };
