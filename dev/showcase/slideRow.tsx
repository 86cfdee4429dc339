import { SlideRow } from '@/toolkit/SlideRow';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

/** Rows that show a button when they are swiped. The last row has no button. */
export default view(() => new SlideRowsState());

class SlideRowsState extends ViewState {
  private done = 'nothing';

  private note(done: string) {
    this.setState(() => (this.done = done));
  }

  build() {
    return (
      <div class="h-full overflow-y-auto bg-white text-black">
        <p class="p-4">done: {this.done}</p>
        {['first', 'second', 'third'].map((name, index) => (
          <SlideRow
            key={name}
            class="border-b border-gray-200"
            actions={
              index < 2 && (
                <Tappable
                  class="flex size-[100px] items-center justify-center bg-red-600 text-white active:opacity-60"
                  onTap={() => this.note(`deleted ${name}`)}
                >
                  delete {name}
                </Tappable>
              )
            }
          >
            <Tappable class="p-4" onTap={() => this.note(`opened ${name}`)}>
              {name} row
            </Tappable>
          </SlideRow>
        ))}
      </div>
    );
  }
}
