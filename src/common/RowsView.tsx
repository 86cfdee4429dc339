import { FailedView } from '@/kit/FailedView';
import type { PagedList } from '@/toolkit/PagedList';
import { RefreshList, type RefreshListProps } from '@/toolkit/RefreshList';
import { ViewState, view } from '@/toolkit/view';
import { followLogin } from './followLogin';

/**
 * The rows of a list, as `LoadedView` shows one thing. Unless `failed` says otherwise, a tap asks again after a failure.
 * The rows of the last user go when somebody else signs in.
 */
export const RowsView = <T,>(props: RefreshListProps<T>) => (
  <>
    <LoginFollower key={props.list} list={props.list as PagedList<unknown>} />
    <RefreshList failed={<FailedView again={() => props.list.reload()} />} {...props} />
  </>
);

const LoginFollower = view(() => new LoginFollowerState());

class LoginFollowerState extends ViewState<{ list: PagedList<unknown> }> {
  override initState() {
    const { list } = this.props;
    // A guest who signs in keeps the rows that are there, and the place in the list.
    followLogin(this, list, () => (list.askedBy || list.isBehind) && list.reload({ clear: true }));
  }

  build() {
    return null;
  }
}
