import { Countdown, clockParts } from '@/toolkit/Countdown';
import { ViewState, view } from '@/toolkit/view';

interface SaleCountdownProps {
  /** Seconds since 1970. */
  end?: number;
  onEnd: () => void;
}

/** What is left of a flash sale. */
export const SaleCountdown = view(() => new SaleCountdownState());

class SaleCountdownState extends ViewState<SaleCountdownProps> {
  /** A second longer than the sale, so that it is over for the mall too. */
  private left = new Countdown();

  override initState() {
    this.start();
    this.own(() => this.left.stop());
    this.own(this.left.listen((seconds) => this.follow(seconds)));
  }

  /** Once for each end: a mall whose clock is behind the phone's names the same one again. */
  override didUpdate(before: SaleCountdownProps) {
    if (before.end !== this.props.end) this.start();
  }

  private start() {
    const { end } = this.props;
    if (end === undefined) this.left.start(0);
    else this.left.start(end + 1 - Date.now() / 1000);
  }

  private follow(seconds: number) {
    this.setState();
    if (seconds === 0 && this.props.end !== undefined) this.props.onEnd();
  }

  build() {
    return (
      <div class="mt-1 text-[10px] text-TextBlackColor tabular-nums">
        仅剩{clockParts(Math.max(this.left.value - 1, 0)).join(':')}
      </div>
    );
  }
}
