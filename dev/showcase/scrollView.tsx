import { ScrollController } from '@/toolkit/ScrollController';
import type { ScrollNotice } from '@/toolkit/ScrollNotices';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { Buttons } from '../Buttons';

/** A list that can be pulled past both ends. It contains a horizontal strip and a text field. */
export default view(() => new ScrollViewPieceState());

class ScrollViewPieceState extends ViewState {
  private scroll = new ScrollController();
  private rows = 40;
  private farthest = { start: 0, end: 0 };
  private notices: string[] = [];

  override initState() {
    this.own(
      this.scroll.listen(() =>
        this.setState(() => {
          const { offset, maxOffset } = this.scroll;
          this.farthest.start = Math.min(this.farthest.start, offset);
          this.farthest.end = Math.max(this.farthest.end, offset - maxOffset);
        }),
      ),
    );
  }

  private note({ kind, byUser, before, after }: ScrollNotice) {
    const ends = [before === 0 && 'first', after === 0 && 'last'].filter(Boolean).join('+');
    this.setState(() => this.notices.push([kind, byUser ? 'user' : 'page', ends].filter(Boolean).join(' ')));
  }

  build() {
    const actions = {
      short: () => this.setState(() => (this.rows = this.rows === 3 ? 40 : 3)),
      jump: () => this.scroll.jumpTo(500),
      glide: () => this.scroll.animateTo(0),
      forget: () => this.setState(() => (this.notices = [])),
    };
    return (
      <div class="flex h-full flex-col bg-white text-black">
        <Buttons actions={actions} />
        <output class="px-2" data-offset>
          {Math.round(this.scroll.offset)}
        </output>
        <output class="px-2" data-farthest>
          {Math.round(this.farthest.start)} {Math.round(this.farthest.end)}
        </output>
        <output class="h-12 overflow-hidden px-2" data-notices>
          {this.notices.join(', ')}
        </output>
        <ScrollView
          controller={this.scroll}
          onNotice={(notice) => this.note(notice)}
          class="grow bg-gray-100"
        >
          <ScrollView axis="x">
            {Array.from({ length: 10 }, (_, tile) => (
              <div key={tile} class="m-2 size-24 bg-gray-300" data-tile>
                tile {tile}
              </div>
            ))}
          </ScrollView>
          <textarea aria-label="lines" class="m-2 h-20 w-72 bg-white" value={'line\n'.repeat(20)} />
          {Array.from({ length: this.rows }, (_, row) => (
            <div key={row} class="border-b border-gray-200 p-3" data-row>
              row {row}
            </div>
          ))}
        </ScrollView>
      </div>
    );
  }
}
