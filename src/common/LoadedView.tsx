import type { ComponentChild } from 'preact';
import { FailedView } from '@/kit/FailedView';
import type { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { followLogin } from './followLogin';
import { WaitingView } from './WaitingView';

interface LoadedViewProps<T> {
  of: Loaded<T>;
  /** Shown after a failure; by default, a view that retries after a tap. */
  failed?: ComponentChild;
  children: (value: T) => ComponentChild;
}

/** Shows a loaded record, a spinner while it loads, or a view that retries after a failure. */
export function LoadedView<T>(props: LoadedViewProps<T>) {
  return <Follower key={props.of} {...(props as unknown as LoadedViewProps<unknown>)} />;
}

const Follower = view(() => new FollowerState());

class FollowerState extends ViewState<LoadedViewProps<unknown>> {
  override initState() {
    const { of } = this.props;
    this.redrawWith(of);
    // A record that is already shown isn't reloaded: the shopper may have typed something into it.
    followLogin(this, of, () => of.value === undefined && of.reload());
  }

  build() {
    const { of, failed, children } = this.props;
    if (of.value !== undefined) return children(of.value);
    if (of.state !== 'failed') return <WaitingView />;
    return failed ?? <FailedView again={() => of.reload()} />;
  }
}
