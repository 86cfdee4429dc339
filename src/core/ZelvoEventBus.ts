import { eventBus } from '@/toolkit/EventBus';

/** The event bus of the whole module. Views subscribe with `this.listen`, which stops when they are unmounted. */
export const ZelvoEventBus = { eventBus };
