import { Carousel } from '@/toolkit/Carousel';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';

const colors = ['bg-rose-300', 'bg-amber-300', 'bg-emerald-300', 'bg-sky-300'];
const counts = [0, 1, 2, 4];

/** Banners and a ticker that change by themselves. The tabs above choose the number of items. */
export default view(() => new CarouselsState());

class CarouselsState extends ViewState {
  private choice = 3;
  private shown = 0;

  build() {
    const count = counts[this.choice]!;
    return (
      <div class="flex h-full flex-col gap-4 bg-white text-black">
        <TabStrip
          labels={counts.map((each) => `${each} items`)}
          index={this.choice}
          onTap={(choice) => this.setState(() => (this.choice = choice))}
          class="h-12"
          tabClass="aria-selected:text-blue-600"
          markClass="h-[5px] w-[25px] rounded-full bg-blue-600"
        />
        <Carousel
          class="h-40"
          count={count}
          loop={count > 1}
          index={this.shown}
          interval={4000}
          dots={{ activeColor: 'white', color: '#aaaaaa99' }}
          item={(index) => <div class={`size-full p-4 ${colors[index]}`}>banner {index}</div>}
          onIndexChanged={(index) => this.setState(() => (this.shown = index))}
        />
        <p>shown: {this.shown}</p>
        <Carousel
          class="h-8"
          count={count}
          axis="y"
          draggable={false}
          interval={4000}
          item={(index) => <p class="p-1">headline {index}</p>}
        />
      </div>
    );
  }
}
