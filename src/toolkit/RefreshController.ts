import type { ComponentChild } from 'preact';
import { Listenable } from './Notifier';

/**
 * drag: a finger is pulling the indicator out. armed: the finger has let go and loading is about to start.
 * busy: the page is loading. finished: the result is shown. done: the indicator is closing.
 */
type RefreshStage = 'inactive' | 'drag' | 'armed' | 'busy' | 'finished' | 'done';

/** How the header or footer of a list looks, and when it starts loading. Lengths are in px. */
export interface RefreshLook {
  /** Returns the indicator. Called on every change, including each step of a pull. */
  draw: (edge: RefreshEdge) => ComponentChild;
  /** Height of the indicator while the page is loading. */
  extent: number;
  /** How far the indicator must be pulled out to start loading when the finger lets go. */
  trigger: number;
  /** How long (ms) the result is shown. */
  finishedMs: number;
  /** True for a footer that is hidden below the list until it is pulled out, like a header. */
  beyond?: boolean;
}

/** The state of one end of a list: how far its indicator is pulled out, and whether the page is loading. */
export class RefreshEdge extends Listenable {
  stage: RefreshStage = 'inactive';
  pulled = 0;
  /** True while the indicator stays visible without being pulled. */
  open = false;
  success = true;
  noMore = false;
  /** When the last successful load ended. */
  updated = new Date();
  look!: RefreshLook;
  /** The page's `onRefresh` or `onLoad`. The indicator is busy until the returned promise settles. */
  action?: () => unknown;
  private runs = 0;
  private timer?: ReturnType<typeof setTimeout>;

  /** Sets how far (px) the indicator is pulled out. `held` is false when the list springs back without a finger. */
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

  /** Shows the indicator as busy until `finish` is called, although `action` isn't running. */
  showBusy() {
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
    // The page may have called `finish` itself already.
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

  /** Resets everything when the list is unmounted. */
  end() {
    clearTimeout(this.timer);
    this.action = undefined;
    this.open = false;
    this.stage = 'inactive';
    this.pulled = 0;
  }
}

/** Lets a page start a refresh itself, and report whether loading at either end of its list succeeded. */
export class RefreshController {
  readonly refresh = new RefreshEdge();
  readonly load = new RefreshEdge();

  /** Opens the header and refreshes, as a pull does. */
  callRefresh() {
    this.refresh.start();
  }

  finishRefresh(ok = true) {
    this.refresh.finish(ok, false);
  }

  /** After a call with `noMore`, the list loads no more pages until a call without it. */
  finishLoad({ ok = true, noMore = false } = {}) {
    this.load.finish(ok, noMore);
  }
}
