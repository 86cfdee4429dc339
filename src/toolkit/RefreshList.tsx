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
  /** Shown when the mall has said that there are no rows of those asked for last. */
  empty?: ComponentChild;
  /** Stands in its place after a load that failed. */
  failed?: ComponentChild;
  /** Stands in its place until that is known, where nothing else shows that it loads. */
  waiting?: ComponentChild;
  /** null: no pull-to-refresh. */
  header?: RefreshLook | null;
  /** null: the list has one page only. */
  footer?: RefreshLook | null;
  /** What a pull does; unless said, it loads the rows anew. */
  onRefresh?: () => unknown;
  /**
   * Lets the page open the header as a pull does. With it, the rows of another `list` take the place of the old ones
   * under the same head.
   */
  controller?: RefreshController;
  scroll?: ScrollController;
  onNotice?: (notice: ScrollNotice) => unknown;
  class?: string;
  /** So many rows stand side by side; `lineClass` gives their gaps and margins. */
  columns?: number;
  lineClass?: string;
  /** Stands above the rows and scrolls with them. */
  children?: ComponentChildren;
}

/** A paged list on the screen: a pull at its start loads it anew, its end loads the next page. */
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
    this.props.list.isLeft = false;
    this.release = this.props.list.listen(() => {
      this.tellFooter();
      this.forceUpdate();
    });
    this.tellFooter();
  }

  private tellFooter() {
    const { state, items, isBehind } = this.props.list;
    if (state !== 'loading')
      this.controller.finishLoad({ ok: state !== 'failed', noMore: state === 'noMore' });
    // The end that is shown is not that of the rows to come.
    else if (items.length && isBehind) this.controller.load.wait();
  }

  private refresh = async () => {
    const { onRefresh = () => this.props.list.reload({ quiet: true }) } = this.props;
    await onRefresh();
    // The list has kept the failure to itself; the header must not call that done.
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
    const instead = hasFailed ? failed : list.isBehind ? waiting : empty;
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
          from={list.start}
        />
        {/* A footer keeps the last row clear of the bar at the screen's edge by itself. */}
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
