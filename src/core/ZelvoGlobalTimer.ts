import { ZelvoEventBus } from './ZelvoEventBus';

export class ZelvoGlobalTimerEvent {
  constructor(readonly dateTime: Date) {}
}

/** Fires an event with the current time every `seconds` seconds, until the module closes. */
export class ZelvoGlobalTimer {
  constructor(seconds = 1) {
    setInterval(() => ZelvoEventBus.eventBus.fire(new ZelvoGlobalTimerEvent(new Date())), seconds * 1000);
  }
}
