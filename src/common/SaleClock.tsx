import type { ComponentChildren } from 'preact';
import { Countdown, clockParts } from '@/toolkit/Countdown';
import { ViewState, view } from '@/toolkit/view';

interface SaleClockProps {
  /** The end of the sale, in seconds since 1970. Undefined if no sale is running. */
  end?: number;
  /** Asks the mall whether the sale is over. `again` is false only in the first call after the countdown. */
  onEnd: (again: boolean) => unknown;
  /** Draws the time left. `parts` contains the hours, minutes and seconds. */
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
    // Asks the mall one second after the countdown, so that the sale is also over on the mall's clock.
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
