import { Component, type ComponentChildren } from 'preact';
import { RefreshController, type RefreshEdge, type RefreshLook } from './RefreshController';
import { ScrollController } from './ScrollController';
import type { ScrollNotice } from './ScrollNotices';
import { ScrollView } from './ScrollView';
import { Spinner } from './Spinner';
import { ViewState, view } from './view';

interface RefreshViewProps {
  controller?: RefreshController;
  scroll?: ScrollController;
  /** Called when the shopper pulls to refresh. The header stays open until the returned promise settles. */
  onRefresh?: () => unknown;
  /** Called when the shopper scrolls to the end of the list or pulls past the end. */
  onLoad?: () => unknown;
  header?: RefreshLook;
  footer?: RefreshLook;
  onNotice?: (notice: ScrollNotice) => unknown;
  class?: string;
  children?: ComponentChildren;
}

export const spinnerHeader: RefreshLook = {
  extent: 60,
  trigger: 60,
  finishedMs: 0,
  draw: ({ stage, pulled }) => (
    <div style={{ opacity: Math.min(pulled / 60, 1), transform: `rotate(${pulled * 4}deg)` }}>
      <Spinner class={`size-6 ${stage === 'busy' ? '' : '[animation-play-state:paused]'}`} />
    </div>
  ),
};

const spinnerFooter: RefreshLook = {
  extent: 40,
  trigger: 0,
  finishedMs: 0,
  draw: ({ stage }) => stage === 'busy' && <Spinner />,
};

/** How far (px) the shopper must pull to load more rows if the list is already scrolled to its end. */
const loadPull = 10;

/** A list with pull-to-refresh. It loads more rows when the shopper reaches the end. */
export function RefreshView(props: RefreshViewProps) {
  return <Refresher key={props.controller ?? props.scroll ?? 'own'} {...props} />;
}

class Refresher extends Component<RefreshViewProps> {
  private scroll = this.props.scroll ?? new ScrollController();
  private refresh: RefreshEdge;
  private load: RefreshEdge;
  private offset = 0;
  private held = false;
  /**
   * Whether reaching the end of the list loads more rows. Becomes false when a load starts, and true again when the end
   * is off the screen or the shopper starts another swipe.
   */
  private mayLoad = false;
  private releases: (() => void)[] = [];

  constructor(props: RefreshViewProps) {
    super(props);
    ({ refresh: this.refresh, load: this.load } = props.controller ?? new RefreshController());
  }

  override componentDidMount() {
    this.releases = [
      this.scroll.listen(() => this.follow()),
      this.refresh.listen(() => this.makeRoom()),
      this.load.listen(() => this.makeRoom()),
    ];
  }

  override componentWillUnmount() {
    for (const release of this.releases) release();
    this.refresh.end();
    this.load.end();
  }

  private follow() {
    const { refresh, load, scroll } = this;
    const { offset, pulled, held } = scroll;
    refresh.pull(Math.max(-pulled, 0), held);
    if (load.look.beyond) load.pull(Math.max(pulled, 0), held);
    else this.loadAtEnd();
    this.offset = offset;
    this.held = held;
    // If the shopper scrolls the header off the screen while the list is refreshing, the header closes. It doesn't open
    // again when they scroll back.
    if (refresh.open && (offset > 0 || (held && offset === 0))) {
      refresh.open = false;
      this.makeRoom();
    }
  }

  private loadAtEnd() {
    const { load, scroll } = this;
    const inSight = scroll.maxOffset - scroll.offset < load.look.extent;
    if (!inSight || (scroll.held && !this.held)) this.mayLoad = true;
    if (!inSight || !this.mayLoad || !scroll.byUser || load.noMore || scroll.offset <= this.offset) return;
    if (!scroll.pulled || scroll.pulled > loadPull) {
      this.mayLoad = false;
      load.start();
    }
  }

  private makeRoom() {
    const { refresh, load, scroll } = this;
    if (refresh.stage === 'armed' && scroll.position > 0) scroll.jumpTo(0);
    if (refresh.open) scroll.restOffset = -refresh.look.extent;
    else scroll.restOffset = load.open && load.look.beyond ? load.look.extent : 0;
  }

  override render(props: RefreshViewProps) {
    const { refresh, load } = this;
    refresh.look = props.header ?? spinnerHeader;
    refresh.action = props.onRefresh;
    load.look = props.footer ?? spinnerFooter;
    load.action = props.onLoad;
    return (
      <div class={`relative flex min-h-0 flex-col ${props.class ?? ''}`}>
        {props.onRefresh && <Indicator edge={refresh} place="top" />}
        {props.onLoad && load.look.beyond && <Indicator edge={load} place="bottom" />}
        <ScrollView controller={this.scroll} onNotice={props.onNotice} class="grow">
          {props.children}
          {props.onLoad && !load.look.beyond && <Indicator edge={load} place="row" />}
        </ScrollView>
      </div>
    );
  }
}

/**
 * The header or footer of a list. With the place `row`, a footer is the last row of the list. With `top` or `bottom`,
 * the indicator is hidden until the shopper pulls the list past that end.
 */
const Indicator = view(() => new IndicatorState());

class IndicatorState extends ViewState<{ edge: RefreshEdge; place: 'top' | 'bottom' | 'row' }> {
  override initState() {
    this.redrawWith(this.props.edge);
  }

  build() {
    const { edge, place } = this.props;
    const { look, pulled } = edge;
    if (place !== 'row' && !pulled) return null;
    const drawn = (
      <div
        // This spinner is hidden while the loading layer shows its own spinner.
        class={`flex w-full items-center justify-center ${place === 'row' && edge.stage === 'busy' ? 'under-loading:invisible' : ''}`}
        style={{ height: place === 'row' ? look.extent : Math.max(look.extent, pulled + 1) }}
      >
        {look.draw(edge)}
      </div>
    );
    if (place === 'row') return drawn;
    return (
      <div
        class={`absolute inset-x-0 flex overflow-hidden ${place === 'top' ? 'top-0 items-end' : 'bottom-0'}`}
        // The indicator extends 1 px under the list, so that no thin gap can appear between the two.
        style={{ height: pulled + 1 }}
      >
        <div class="w-full shrink-0">{drawn}</div>
      </div>
    );
  }
}
