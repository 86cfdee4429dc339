import type { ComponentChildren } from 'preact';
import { PageRow } from './PageRow';
import type { TabController } from './TabController';
import { ViewState, view } from './view';

interface TabPagesProps {
  controller: TabController;
  page: (index: number) => ComponentChildren;
  /** False: a page is torn down when it leaves the screen, and starts anew when it returns. */
  keep?: boolean;
  /** The finger can't turn the pages. */
  locked?: boolean;
  class?: string;
}

/** The pages of a tab controller, each built when it first comes into sight. Fills the height it is given. */
export function TabPages(props: TabPagesProps) {
  // Another controller is another set of pages.
  return <Pages key={props.controller} {...props} />;
}

const Pages = view(() => new TabPagesState());

class TabPagesState extends ViewState<TabPagesProps> {
  override initState() {
    const { controller } = this.props;
    this.own(controller.attachPages());
    this.redrawWith(controller);
  }

  build() {
    const { controller, page, keep = true, locked, class: names } = this.props;
    return (
      <PageRow
        index={controller.index}
        first={0}
        last={controller.count - 1}
        page={page}
        keep={keep}
        locked={locked}
        still={controller.settled}
        role="tabpanel"
        class={names ?? 'h-full'}
        onTurn={(index) => controller.select(index)}
        onRest={() => controller.settle()}
      />
    );
  }
}
