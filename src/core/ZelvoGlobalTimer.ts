import { ZelvoEventBus } from './ZelvoEventBus';

export class ZelvoGlobalTimerEvent {
  constructor(readonly dateTime: Date) {}
}

/** Fires the time on the bus for as long as the module lives. */
export class ZelvoGlobalTimer {
  constructor(seconds = 1) {
    setInterval(() => ZelvoEventBus.eventBus.fire(new ZelvoGlobalTimerEvent(new Date())), seconds * 1000);
  }
}
