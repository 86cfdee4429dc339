import { eventBus } from '@/toolkit/EventBus';

/**
 * The event bus for the whole module. Views listen to events with `this.listen`, which stops when the view is
 * unmounted.
 */
export const ZelvoEventBus = { eventBus };
