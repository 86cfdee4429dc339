import type { ComponentChild } from 'preact';
import type { PageStack } from './pageStack';
import type { Transition } from './transitions';

export interface RouteOptions {
  /** Lets `backTo` find the entry. */
  name?: string;
  transition?: Transition;
  /** Dialogs, sheets and pop-ups leave what is below them in sight. */
  overlay?: boolean;
  /** Where the page has no ground of its own, the native app's screen is seen. */
  seeThrough?: boolean;
}

/** One entry of the stack: a page, a dialog, a sheet or a pop-up. Whoever holds it can close just this one. */
export class Route<R = unknown> {
  /** Settles when the entry closes, with what it was closed with. */
  readonly closed: Promise<R | undefined>;
  /** Asked by the system's back key. True: the key has been dealt with and the entry stays. Tabs have none. */
  backGuard?: () => boolean;
  /** @internal Gives the tab that shows in it. */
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

  /** The shopper hasn't left. The last page stays until the host has taken over, but is left as well. */
  get isWanted() {
    return this.isOpen && !this.stack.isLeft;
  }

  /** Nothing covers this entry, nor is about to: neither a page that takes its place nor one that the latest tap was for. */
  get isOnTop() {
    const { top, replaced, isAwaited } = this.stack;
    return top === this && this.isWanted && !replaced.length && !isAwaited;
  }

  /** No other page covers this one, nor is about to take its place; a dialog leaves it in sight. */
  get isSeen() {
    const { seen, replaced } = this.stack;
    return seen.includes(this as Route) && !replaced.includes(this as Route);
  }

  /** Runs `action` when this entry, covered now, is seen again. */
  onceSeen(action: () => void): () => void {
    const release = this.stack.topPage.listen(() => {
      if (this.isOpen && !this.isSeen) return;
      release();
      if (this.isOpen) action();
    });
    return release;
  }

  /** Closes this entry wherever it stands; nothing when it is closed already. */
  close(result?: R) {
    this.stack.close(this as Route, result);
  }
}
