import { FailedView } from '@/kit/FailedView';
import type { PagedList } from '@/toolkit/PagedList';
import { RefreshList, type RefreshListProps } from '@/toolkit/RefreshList';
import { ViewState, view } from '@/toolkit/view';
import { followLogin } from './followLogin';

interface RowsViewProps<T> extends RefreshListProps<T> {
  /**
   * True if all users get the same rows. Then a new login doesn't reload them, and the list keeps its scroll position.
   */
  isPublic?: boolean;
}

/**
 * Shows the rows of a list. After a failure, it shows `failed`, or by default a view that retries after a tap. When
 * somebody else signs in, it drops the last user's rows and reloads the list.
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
