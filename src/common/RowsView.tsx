import { FailedView } from '@/kit/FailedView';
import type { PagedList } from '@/toolkit/PagedList';
import { RefreshList, type RefreshListProps } from '@/toolkit/RefreshList';
import { ViewState, view } from '@/toolkit/view';
import { followLogin } from './followLogin';

interface RowsViewProps<T> extends RefreshListProps<T> {
  /** Every user gets the same rows: a new login changes nothing, and the shopper keeps the place in the list. */
  isPublic?: boolean;
}

/**
 * The rows of a list, as `LoadedView` shows one thing. Unless `failed` says otherwise, a tap asks again after a failure.
 * The rows of the last user go when somebody else signs in.
 */
export const RowsView = <T,>({ isPublic, ...props }: RowsViewProps<T>) => (
  <>
    <LoginFollower key={props.list} list={props.list as PagedList<unknown>} isPublic={isPublic} />
    <RefreshList failed={<FailedView again={() => props.list.reload()} />} {...props} />
  </>
);

const LoginFollower = view(() => new LoginFollowerState());

class LoginFollowerState extends ViewState<{ list: PagedList<unknown>; isPublic?: boolean }> {
  override initState() {
    const { list, isPublic } = this.props;
    followLogin(this, list, () => (!isPublic || list.isBehind) && list.reload({ clear: true }));
  }

  build() {
    return null;
  }
}
