import { Notifier } from './Notifier';

/**
 * The index of the selected tab, shared by a tab strip and its pages. Listeners are called when the index changes. If
 * the pages slide to the new tab, listeners are called again at the end of that movement, when `settled` becomes true.
 */
export class TabController extends Notifier<number> {
  settled = true;
  private pages = 0;

  constructor(
    readonly count: number,
    initial = 0,
  ) {
    super(initial);
  }

  get index() {
    return this.value;
  }

  select(index: number) {
    this.change(index, this.pages === 0);
  }

  /** Selects a tab and shows its page immediately, without sliding. */
  jumpTo(index: number) {
    this.change(index, true);
  }

  private change(index: number, settled: boolean) {
    if (index === this.value || index < 0 || index >= this.count) return;
    this.settled = settled;
    this.value = index;
  }

  /** @internal */
  attachPages() {
    this.pages++;
    return () => {
      this.pages--;
      this.settle();
    };
  }

  /** @internal */
  settle() {
    if (this.settled) return;
    this.settled = true;
    this.changed(this.value);
  }
}
