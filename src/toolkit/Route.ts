import type { ComponentChild } from 'preact';
import type { PageStack } from './pageStack';
import type { Transition } from './transitions';

export interface RouteOptions {
  /** Lets `backTo` find the entry. */
  name?: string;
  transition?: Transition;
  /** True for dialogs, sheets and pop-ups: the page below them stays visible. */
  overlay?: boolean;
  /** Whether the app's own screen is visible wherever the page has no background. */
  seeThrough?: boolean;
}

/** An entry of the page stack: a page, dialog, sheet or pop-up. */
export class Route<R = unknown> {
  /** Resolves when the entry closes, with the result that was passed to `close`. */
  readonly closed: Promise<R | undefined>;
  /** Called when the system's back key is pressed. If it returns true, the entry stays open. A tab can't have one. */
  backGuard?: () => boolean;
  /** @internal Returns the selected tab, if the page has tabs. */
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

  /** True until the shopper leaves. The last page can stay open longer, until the app takes over. */
  get isWanted() {
    return this.isOpen && !this.stack.isLeft;
  }

  /** True if nothing covers this entry, and no page is loading that replaces it or that the latest tap opens. */
  get isOnTop() {
    const { top, replaced, isAwaited } = this.stack;
    return top === this && this.isWanted && !replaced.length && !isAwaited;
  }

  /** True if no other page covers this entry or is about to replace it. Dialogs over it don't count. */
  get isSeen() {
    const { seen, replaced } = this.stack;
    return seen.includes(this as Route) && !replaced.includes(this as Route);
  }

  /** Runs `action` once this covered entry is visible again. The returned function cancels that. */
  onceSeen(action: () => void): () => void {
    const release = this.stack.topPage.listen(() => {
      if (this.isOpen && !this.isSeen) return;
      release();
      if (this.isOpen) action();
    });
    return release;
  }

  /** Closes this entry, even if others cover it. Does nothing if it is closed already. */
  close(result?: R) {
    this.stack.close(this as Route, result);
  }
}
