import type { ComponentChild } from 'preact';
import type { PageStack } from './pageStack';
import type { Transition } from './transitions';

export interface RouteOptions {
  /** The name by which `backTo` finds this page. */
  name?: string;
  transition?: Transition;
  /** True for dialogs, sheets and pop-ups: the page below them stays visible. */
  overlay?: boolean;
  /** True if the native app's own screen shows through where the page has no background. */
  seeThrough?: boolean;
}

/** An entry in the page stack: a page, dialog, sheet or pop-up. */
export class Route<R = unknown> {
  /** Resolves when this page or dialog closes, with the result that was passed to `close`. */
  readonly closed: Promise<R | undefined>;
  /**
   * Called when the shopper presses the back key. Return true to keep the page open. If the page has tabs, the guard
   * applies to all of them, because a tab can't have its own.
   */
  backGuard?: () => boolean;
  /** @internal Returns the route of the selected tab, if the page has tabs. */
  tab?: () => Route;
  /** @internal */ phase: 'coming' | 'entering' | 'open' | 'leaving' | 'gone' = 'coming';
  /** @internal */ finish!: (result?: R) => void;

  constructor(
    private stack: PageStack,
    /** @internal */ public view: ComponentChild,
    /** @internal */ public options: RouteOptions,
  ) {
    this.closed = new Promise((resolve) => {
      this.finish = resolve;
    });
  }

  get name() {
    return this.options.name;
  }

  get isOpen() {
    return this.phase !== 'leaving' && this.phase !== 'gone';
  }

  /**
   * True until the shopper leaves this page. The last page stays visible even then, until the app closes the module.
   */
  get isWanted() {
    return this.isOpen && !this.stack.isLeft;
  }

  /** True if nothing covers this page or dialog, and the shopper isn't waiting for another page to open. */
  get isOnTop() {
    const { top, replaced, isAwaited } = this.stack;
    return top === this && this.isWanted && !replaced.length && !isAwaited;
  }

  /** True if no other page covers this page or is about to replace it. Dialogs over the page don't count. */
  get isSeen() {
    const { seen, replaced } = this.stack;
    return seen.includes(this as Route) && !replaced.includes(this as Route);
  }

  /** Waits until this covered page is visible again, and then runs `action`. The returned function cancels this. */
  onceSeen(action: () => void): () => void {
    const release = this.stack.topPage.listen(() => {
      if (this.isOpen && !this.isSeen) return;
      release();
      if (this.isOpen) action();
    });
    return release;
  }

  /** Closes this page or dialog, even if others cover it. Does nothing if it is already closed. */
  close(result?: R) {
    this.stack.close(this as Route, result);
  }
}
