import { TailText } from '@/toolkit/TailText';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

const name = '秋冬新款加厚保暖羊毛围巾女士格子百搭披肩两用长款 soft and warm 送礼佳品包邮到家';

export default view(() => new TailTextsState());

class TailTextsState extends ViewState {
  private lines = 1;

  build() {
    return (
      <div class="flex h-full flex-col gap-4 bg-black p-4 text-white">
        <TailText
          text={name}
          lines={this.lines}
          class="w-2/3"
          tail={
            <>
              {'…  '}
              <Tappable
                class="inline text-sm text-gray-400"
                onTap={() => this.setState(() => (this.lines = 3))}
              >
                展开
              </Tappable>
            </>
          }
        />
        <TailText text="fits in its line" tail="… more" />
      </div>
    );
  }
}
