import type { ComponentChild } from 'preact';
import { Listenable } from './Notifier';

/**
 * drag: a finger pulls it out. armed: let go beyond the trigger, about to start. busy: the page is at work.
 * finished: the result is shown. done: it closes.
 */
type RefreshStage = 'inactive' | 'drag' | 'armed' | 'busy' | 'finished' | 'done';

/** How the header or the footer of a list looks, and when it starts. Lengths in px. */
export interface RefreshLook {
  /** Called on every change, also for each step of a pull. */
  draw: (edge: RefreshEdge) => ComponentChild;
  /** The room that it keeps while the page is at work. */
  extent: number;
  /** Let go beyond this, it starts. */
  trigger: number;
  /** How long the result is shown. */
  finishedMs: number;
  /** A footer that lies beyond the end of the list and is pulled out like a header. */
  beyond?: boolean;
}

/** One end of a list: how far its indicator is pulled out, and how the page's work there stands. */
export class RefreshEdge extends Listenable {
  stage: RefreshStage = 'inactive';
  pulled = 0;
  /** The indicator keeps its room, though nobody pulls. */
  open = false;
  success = true;
  noMore = false;
  /** When the work was last finished. */
  updated = new Date();
  look!: RefreshLook;
  /** The page's work. It lasts until what this returns has settled; no time when it returns nothing. */
  action?: () => unknown;
  private runs = 0;
  private timer?: ReturnType<typeof setTimeout>;

  /** The indicator is pulled out by so much now, by a finger or by a list that springs back. */
  pull(pulled: number, held: boolean) {
    if (this.stage === 'inactive' && held && pulled > 0) this.stage = 'drag';
    const letGo = this.stage === 'drag' && !held;
    if (pulled === 0 && (this.stage === 'drag' || this.stage === 'done')) this.stage = 'inactive';
    if (pulled !== this.pulled) {
      this.pulled = pulled;
      this.changed();
    }
    if (letGo && pulled >= this.look.trigger) this.start();
  }

  start() {
    if (!this.action || this.stage === 'armed' || this.stage === 'busy') return;
    this.open = true;
    this.change('armed');
    this.later(0, () => this.run());
  }

  /** Something else is at work for it, until `finish`. */
  wait() {
    clearTimeout(this.timer);
    this.change('busy');
  }

  private async run() {
    const run = ++this.runs;
    this.success = true;
    this.change('busy');
    try {
      await this.action?.();
    } catch (error) {
      console.error(error);
      this.success = false;
    }
    // The page may have reported the end before.
    if (run === this.runs && this.stage === 'busy') this.finish(this.success, this.noMore);
  }

  finish(success: boolean, noMore: boolean) {
    this.success = success;
    this.noMore = noMore;
    if (this.stage === 'busy') {
      this.stage = 'finished';
      if (success) this.updated = new Date();
      this.later(this.look.finishedMs, () => this.close());
    }
    this.changed();
  }

  private close() {
    this.open = false;
    this.change(this.pulled ? 'done' : 'inactive');
  }

  private later(ms: number, action: () => void) {
    clearTimeout(this.timer);
    this.timer = setTimeout(action, ms);
  }

  private change(stage: RefreshStage) {
    this.stage = stage;
    this.changed();
  }

  /** The list is gone; what its page still reports changes nothing that is seen. */
  end() {
    clearTimeout(this.timer);
    this.action = undefined;
    this.open = false;
    this.stage = 'inactive';
    this.pulled = 0;
  }
}

/** Lets a page start a refresh by itself, and report how its work at both ends of a list went. */
export class RefreshController {
  readonly refresh = new RefreshEdge();
  readonly load = new RefreshEdge();

  /** Opens the header as a pull does, and refreshes. */
  callRefresh() {
    this.refresh.start();
  }

  finishRefresh(ok = true) {
    this.refresh.finish(ok, false);
  }

  /** After "no more" the list loads nothing until a later report takes it back. */
  finishLoad({ ok = true, noMore = false } = {}) {
    this.load.finish(ok, noMore);
  }
}
