import { Component, type ComponentChild, type ComponentChildren } from 'preact';
import { LazyRows } from './LazyRows';
import type { PagedList } from './PagedList';
import { RefreshController, type RefreshLook } from './RefreshController';
import { RefreshView } from './RefreshView';
import type { ScrollController } from './ScrollController';
import type { ScrollNotice } from './ScrollNotices';

export interface RefreshListProps<T> {
  list: PagedList<T>;
  row: (item: T, index: number) => ComponentChild;
  /** Shown when the list has loaded and is empty. */
  empty?: ComponentChild;
  /** Shown when the list has no rows because loading failed; `empty` by default. */
  failed?: ComponentChild;
  /** Shown in place of the rows while the first page is loading. Not needed if the loading layer is shown. */
  waiting?: ComponentChild;
  /** The refresh header; a spinner by default. Pass null to turn off pull-to-refresh. */
  header?: RefreshLook | null;
  /** The footer, shown while the next page loads; a spinner by default. Pass null if the list has only one page. */
  footer?: RefreshLook | null;
  /** Called when the shopper pulls to refresh. By default, the list is reloaded. */
  onRefresh?: () => unknown;
  /**
   * Lets the page start a refresh itself. Also pass a controller if the page switches between several lists, so that
   * only the rows are replaced. Without a controller, the whole view is created again, including `children`.
   */
  controller?: RefreshController;
  scroll?: ScrollController;
  onNotice?: (notice: ScrollNotice) => unknown;
  class?: string;
  /** Number of columns; 1 by default. `lineClass` sets the gaps and margins of each line of items. */
  columns?: number;
  lineClass?: string;
  /** Content above the rows. It scrolls with them. */
  children?: ComponentChildren;
}

/** Shows a `PagedList` with pull-to-refresh. Scrolling to the end loads the next page. */
export function RefreshList<T>(props: RefreshListProps<T>) {
  return <Rows key={props.controller ?? props.list} {...(props as unknown as RefreshListProps<unknown>)} />;
}

class Rows extends Component<RefreshListProps<unknown>> {
  private controller = this.props.controller ?? new RefreshController();
  private release?: () => void;

  override componentDidMount() {
    this.followList();
  }

  override componentDidUpdate(before: RefreshListProps<unknown>) {
    if (before.list === this.props.list) return;
    before.list.leave();
    this.followList();
  }

  override componentWillUnmount() {
    this.release?.();
    this.props.list.leave();
  }

  private followList() {
    this.release?.();
    this.props.list.isUnmounted = false;
    this.release = this.props.list.listen(() => {
      this.tellFooter();
      this.forceUpdate();
    });
    this.tellFooter();
  }

  private tellFooter() {
    const { state, items, isAwaitingRows } = this.props.list;
    if (state !== 'loading')
      this.controller.finishLoad({ ok: state !== 'failed', noMore: state === 'noMore' });
    // While the rows of another tab or filter are loading, the footer shows a spinner instead of "no more".
    else if (items.length && isAwaitingRows) this.controller.load.showBusy();
  }

  private refresh = async () => {
    const { onRefresh = () => this.props.list.reload({ quiet: true }) } = this.props;
    await onRefresh();
    // A failed load doesn't throw. Without this line, the header would show that the refresh has succeeded.
    if (this.props.list.state === 'failed') this.controller.finishRefresh(false);
  };

  override render({
    list,
    row,
    empty,
    failed = empty,
    waiting,
    header,
    footer,
    scroll,
    onNotice,
    class: place,
    columns,
    lineClass,
    children,
  }: this['props']) {
    const { items } = list;
    const hasFailed = list.state === 'failed';
    const instead = hasFailed ? failed : list.isAwaitingRows ? waiting : empty;
    return (
      <RefreshView
        controller={this.controller}
        scroll={scroll}
        onNotice={onNotice}
        class={place}
        header={header ?? undefined}
        footer={footer ?? undefined}
        onRefresh={header === null ? undefined : this.refresh}
        onLoad={footer === null || !items.length ? undefined : () => list.loadMore()}
      >
        {children}
        <LazyRows
          count={items.length}
          row={(index) => row(items[index], index)}
          columns={columns}
          lineClass={lineClass}
          from={list.scrollMark}
        />
        {/* If there is no footer, this space keeps the last row above the phone's home indicator. */}
        {footer === null && items.length > 0 && <div class="h-safe-bottom" />}
        {!items.length && instead && (
          <div class={`flex flex-col items-center justify-center ${children ? '' : 'min-h-full'}`}>
            {instead}
          </div>
        )}
      </RefreshView>
    );
  }
}
