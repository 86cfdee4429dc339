import type { ComponentChildren } from 'preact';
import { Countdown, clockParts } from '@/toolkit/Countdown';
import { ViewState, view } from '@/toolkit/view';

interface SaleClockProps {
  /** Seconds since 1970; without it no sale runs. */
  end?: number;
  /** Asks the mall whether the sale is over. `again`: it has been asked before. */
  onEnd: (again: boolean) => unknown;
  /** Gets hours, minutes and seconds. */
  children: (parts: string[]) => ComponentChildren;
}

/**
 * What is left of a flash sale by the phone's clock. That may be wrong: only the mall knows when a sale is over, and is
 * asked, ever more seldom, until it no longer names this one.
 */
export function SaleClock(props: SaleClockProps) {
  return <Clock key={props.end} {...props} />;
}

const Clock = view(() => new ClockState());

class ClockState extends ViewState<SaleClockProps> {
  private left = new Countdown();

  override initState() {
    const { end } = this.props;
    if (end === undefined) return;
    this.left.start(end - Date.now() / 1000);
    this.own(() => this.left.stop());
    this.redrawWith(this.left);
    // A moment later, so that the sale is over for the mall too.
    if (this.left.value === 0) this.askIn(1, true);
    else this.own(this.left.listen((seconds) => seconds === 0 && this.askIn(1)));
  }

  private askIn(seconds: number, again = false) {
    const ask = async () => {
      await this.props.onEnd(again);
      this.askIn(Math.min(seconds * 2, 60), true);
    };
    this.after(seconds * 1000, () => this.whenSeen(ask));
  }

  build() {
    return this.props.children(clockParts(this.left.value));
  }
}
