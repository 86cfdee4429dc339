import { Carousel } from '@/toolkit/Carousel';
import { TabController } from '@/toolkit/TabController';
import { TabPages } from '@/toolkit/TabPages';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { Buttons } from '../Buttons';

const names = ['全部', '待付款', '待发货', '待收货', '已完成', '退款/售后'];

/** Tabs whose pages can be swiped. The third page contains a carousel, the fourth a horizontal list. */
export default view(() => new TabsState());

class TabsState extends ViewState {
  private names = names;
  private tabs!: TabController;
  private keep = true;
  private locked = false;
  private log: string[] = [];

  override initState() {
    this.show(names);
  }

  private show(shown: string[]) {
    const tabs = new TabController(shown.length);
    this.own(tabs.listen((index) => this.note(`${index} ${tabs.settled ? 'settled' : 'changing'}`)));
    this.setState(() => {
      this.names = shown;
      this.tabs = tabs;
    });
  }

  private note(text: string) {
    this.setState(() => this.log.push(text));
  }

  build() {
    const actions = {
      'to 3': () => this.tabs.select(3),
      'jump to 0': () => this.tabs.jumpTo(0),
      'tear down': () => this.setState(() => (this.keep = false)),
      'two tabs': () => this.show(names.slice(4)),
      lock: () => this.setState(() => (this.locked = true)),
    };
    return (
      <div class="flex h-full flex-col bg-white text-black">
        <TabStrip
          controller={this.tabs}
          labels={this.names}
          scrollable
          class="h-12 shrink-0"
          tabClass="px-4 text-gray-500 aria-selected:font-bold aria-selected:text-red-600"
          markClass="h-[3px] w-full bg-red-600"
          onTap={(index) => this.note(`tap ${index}`)}
        />
        <Buttons actions={actions} />
        <p data-log class="h-16 overflow-y-auto px-2 text-xs">
          {this.log.join(', ')}
        </p>
        <TabPages
          key={String(this.keep)}
          controller={this.tabs}
          keep={this.keep}
          locked={this.locked}
          class="grow"
          page={(index) => <TabPage index={index} onBuilt={() => this.note(`built ${index}`)} />}
        />
      </div>
    );
  }
}

const TabPage = view(() => new TabPageState());

class TabPageState extends ViewState<{ index: number; onBuilt: () => void }> {
  override didMount() {
    this.props.onBuilt();
  }

  build() {
    const { index } = this.props;
    return (
      <div class="h-full overflow-y-auto" data-page={index}>
        {index === 2 && (
          <Carousel
            class="h-32"
            count={3}
            item={(item) => <div class="size-full bg-amber-200 p-4">inner {item}</div>}
          />
        )}
        {index === 3 && (
          <div class="flex overflow-x-auto" data-sideways>
            {names.map((name) => (
              <div key={name} class="h-32 w-40 shrink-0 bg-sky-200 p-4">
                {name}
              </div>
            ))}
          </div>
        )}
        {Array.from({ length: 40 }, (_, row) => (
          <p key={row} class="p-3">
            {names[index]} {row}
          </p>
        ))}
      </div>
    );
  }
}
