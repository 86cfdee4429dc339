import type { VNode } from 'preact';
import { LoadedView } from '@/common/LoadedView';
import { Loaded } from '@/toolkit/Loaded';
import { fetchView, isFetched } from '@/toolkit/lazyView';
import { ViewState, view } from '@/toolkit/view';

/** Shows the page of a tab, or a spinner while the page's code is loading. If loading fails, offers to try again. */
export const FetchedTab = view(() => new FetchedTabState());

class FetchedTabState extends ViewState<{ page: VNode }> {
  private code = new Loaded(async () => {
    await fetchView(this.props.page);
    return true;
  });

  override initState() {
    if (isFetched(this.props.page)) this.code.value = true;
    else this.code.reload();
  }

  build() {
    return <LoadedView of={this.code}>{() => this.props.page}</LoadedView>;
  }
}
