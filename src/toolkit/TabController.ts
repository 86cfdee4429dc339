import { Notifier } from './Notifier';

/**
 * Which of several tabs is selected; a strip and its pages share one. Listeners are called when the index
 * changes and, if pages had to move there, once more when they have come to rest (`settled`).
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

  /** Shows the page at once, without movement. */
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
