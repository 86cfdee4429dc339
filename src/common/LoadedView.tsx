import type { ComponentChild } from 'preact';
import { FailedView } from '@/kit/FailedView';
import type { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { followLogin } from './followLogin';
import { WaitingView } from './WaitingView';

interface LoadedViewProps<T> {
  of: Loaded<T>;
  /** Stands there after a failure; unless said, a tap asks again. */
  failed?: ComponentChild;
  children: (value: T) => ComponentChild;
}

/** One thing from the server: on its way, there, or not to be had. */
export function LoadedView<T>(props: LoadedViewProps<T>) {
  return <Follower key={props.of} {...(props as unknown as LoadedViewProps<unknown>)} />;
}

const Follower = view(() => new FollowerState());

class FollowerState extends ViewState<LoadedViewProps<unknown>> {
  override initState() {
    const { of } = this.props;
    this.redrawWith(of);
    // What is there stays: the shopper may have typed something into it.
    followLogin(this, of, () => of.value === undefined && of.reload());
  }

  build() {
    const { of, failed, children } = this.props;
    if (of.value !== undefined) return children(of.value);
    if (of.state !== 'failed') return <WaitingView />;
    return failed ?? <FailedView again={() => of.reload()} />;
  }
}
