import { FailedView } from '@/kit/FailedView';
import { RefreshList, type RefreshListProps } from '@/toolkit/RefreshList';

/** The rows of a list, as `LoadedView` shows one thing. Unless `failed` says otherwise, a tap asks again after a failure. */
export const RowsView = <T,>(props: RefreshListProps<T>) => (
  <RefreshList failed={<FailedView again={() => props.list.reload()} />} {...props} />
);
