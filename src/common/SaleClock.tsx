import type { ComponentChildren } from 'preact';
import { Countdown, clockParts } from '@/toolkit/Countdown';
import { ViewState, view } from '@/toolkit/view';

interface SaleClockProps {
  /** The end of the sale (Unix time in seconds). Undefined if no sale is running. */
  end?: number;
  /**
   * Asks the mall whether the sale is over. `again` is true if the mall was asked before, but the sale wasn't over yet.
   */
  onEnd: (again: boolean) => unknown;
  /** Renders the time left. `parts` contains the hours, minutes and seconds. */
  children: (parts: string[]) => ComponentChildren;
}

/**
 * Counts down to the end of a flash sale. Then `onEnd` asks the mall whether the sale is over, because the phone's
 * clock might be wrong. `onEnd` is called again at growing intervals until `end` changes.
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
    // The mall's clock might be slightly behind, so wait one more second after the countdown before asking.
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
