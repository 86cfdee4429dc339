import { FailedView } from '@/kit/FailedView';
import type { PagedList } from '@/toolkit/PagedList';
import { RefreshList, type RefreshListProps } from '@/toolkit/RefreshList';
import { ViewState, view } from '@/toolkit/view';
import { followLogin } from './followLogin';

interface RowsViewProps<T> extends RefreshListProps<T> {
  /** True if all users see the same rows. The list then keeps its rows and scroll position after a new login. */
  isPublic?: boolean;
}

/**
 * Shows the rows of a list. If they can't be loaded, the `failed` view is shown instead. By default, the shopper can
 * tap this view to try again. When somebody else signs in, the list drops the previous user's rows and reloads.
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
    followLogin(this, list, () => (!isPublic || list.isAwaitingRows) && list.reload({ clear: true }));
  }

  build() {
    return null;
  }
}
