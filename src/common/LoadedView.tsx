import type { ComponentChild } from 'preact';
import { FailedView } from '@/kit/FailedView';
import type { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { followLogin } from './followLogin';
import { WaitingView } from './WaitingView';

interface LoadedViewProps<T> {
  of: Loaded<T>;
  /** Shown if the record can't be loaded. By default, this is a view that the shopper can tap to try again. */
  failed?: ComponentChild;
  children: (value: T) => ComponentChild;
}

/** Shows a record, or a spinner while it is loading. After a failure, the shopper can tap to try again. */
export function LoadedView<T>(props: LoadedViewProps<T>) {
  return <Follower key={props.of} {...(props as unknown as LoadedViewProps<unknown>)} />;
}

const Follower = view(() => new FollowerState());

class FollowerState extends ViewState<LoadedViewProps<unknown>> {
  override initState() {
    const { of } = this.props;
    this.redrawWith(of);
    // A record that is already shown isn't reloaded, because the shopper might be editing it.
    followLogin(this, of, () => of.value === undefined && of.reload());
  }

  build() {
    const { of, failed, children } = this.props;
    if (of.value !== undefined) return children(of.value);
    if (of.state !== 'failed') return <WaitingView />;
    return failed ?? <FailedView again={() => of.reload()} />;
  }
}
