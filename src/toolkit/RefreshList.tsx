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
  /** Shown in an empty list until it has loaded. Only needed if nothing else shows that it is loading. */
  waiting?: ComponentChild;
  /** null: no pull-to-refresh. */
  header?: RefreshLook | null;
  /** null: the list has only one page. */
  footer?: RefreshLook | null;
  /** Called after a pull; by default, a pull reloads the list. */
  onRefresh?: () => unknown;
  /**
   * Lets the page start a refresh itself. If there is a controller and `list` is replaced by another one, only the rows
   * change; otherwise the whole view is rebuilt, including `children`.
   */
  controller?: RefreshController;
  scroll?: ScrollController;
  onNotice?: (notice: ScrollNotice) => unknown;
  class?: string;
  /** How many rows are shown side by side; `lineClass` sets their gaps and margins. */
  columns?: number;
  lineClass?: string;
  /** Shown above the rows, and scrolls with them. */
  children?: ComponentChildren;
}

/** Shows a `PagedList`. A pull at the top reloads it, and scrolling to the end loads the next page. */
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
    // While other rows load, a spinner replaces the "no more" of the old ones.
    else if (items.length && isAwaitingRows) this.controller.load.showBusy();
  }

  private refresh = async () => {
    const { onRefresh = () => this.props.list.reload({ quiet: true }) } = this.props;
    await onRefresh();
    // A failed load doesn't throw. Without this, the header would show a success.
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
        {/* A footer keeps the last row above the phone's home bar. Without one, this does. */}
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
