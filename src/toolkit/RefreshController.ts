import type { ComponentChild } from 'preact';
import { Listenable } from './Notifier';

/**
 * The state of a refresh indicator. drag: a finger is pulling the indicator out. armed: loading is about to start.
 * busy: data is loading. finished: the indicator shows the result. done: the indicator is closing.
 */
type RefreshStage = 'inactive' | 'drag' | 'armed' | 'busy' | 'finished' | 'done';

/**
 * Describes a refresh indicator: either the header of a list, which appears when the shopper pulls the list down, or
 * the footer, which appears while more rows load. Lengths are in px.
 */
export interface RefreshLook {
  /** Renders the indicator. Called whenever its state changes, and continuously while the shopper pulls the list. */
  draw: (edge: RefreshEdge) => ComponentChild;
  /** Height of the indicator while data is loading. */
  extent: number;
  /** Loading starts if the shopper pulls the list at least this far and then lets go. */
  trigger: number;
  /** How long (ms) the indicator shows whether loading has succeeded. */
  finishedMs: number;
  /** True for a footer that stays hidden until the shopper pulls the list past its end. */
  beyond?: boolean;
}

/** The state of the refresh indicator at one end of a list, such as how far it is pulled out. */
export class RefreshEdge extends Listenable {
  stage: RefreshStage = 'inactive';
  pulled = 0;
  /** True while the indicator stays visible without being pulled. */
  open = false;
  success = true;
  noMore = false;
  /** The time of the last successful load. */
  updated = new Date();
  look!: RefreshLook;
  /** The page's `onRefresh` or `onLoad`. The indicator stays open until the returned promise settles. */
  action?: () => unknown;
  private runs = 0;
  private timer?: ReturnType<typeof setTimeout>;

  /** Sets how far (px) the indicator is pulled out. `held` is false while the list springs back after a pull. */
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

  /** Shows that data is loading, without running `action`. Call `finish` when loading has ended. */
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
    // The page might already have called `finish` itself.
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

  /** Resets the indicator when the list is unmounted. */
  end() {
    clearTimeout(this.timer);
    this.action = undefined;
    this.open = false;
    this.stage = 'inactive';
    this.pulled = 0;
  }
}

/** Lets the page's code refresh a list, and report whether loading has succeeded. */
export class RefreshController {
  readonly refresh = new RefreshEdge();
  readonly load = new RefreshEdge();

  /** Opens the header and refreshes the list, as if the shopper had pulled it down. */
  callRefresh() {
    this.refresh.start();
  }

  finishRefresh(ok = true) {
    this.refresh.finish(ok, false);
  }

  /** Reports the result of loading more rows. Pass `noMore` if the list has no further rows. */
  finishLoad({ ok = true, noMore = false } = {}) {
    this.load.finish(ok, noMore);
  }
}
