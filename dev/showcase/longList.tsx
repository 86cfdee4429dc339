import { PagedList } from '@/toolkit/PagedList';
import { Pinned } from '@/toolkit/Pinned';
import { RefreshList } from '@/toolkit/RefreshList';
import { ScrollController } from '@/toolkit/ScrollController';
import { ViewState, view } from '@/toolkit/view';
import { Buttons } from '../Buttons';

/** 500 rows of different heights below a head. Only those near the screen are in the document. */
export default view(() => new LongListPieceState());

class LongListPieceState extends ViewState {
  private scroll = new ScrollController();
  private rows = Array.from({ length: 500 }, (_, row) => row);
  private list = new PagedList(async () => ({ items: this.rows, more: false }));
  private columns?: number;
  private head = 80;
  private grown = 0;

  override initState() {
    this.list.reload();
  }

  private renderRow = (row: number) => (
    <div
      key={row}
      data-row={row}
      class="mb-2 bg-gray-100 p-3"
      style={{ minHeight: 50 + ((row * 37) % 90) + this.grown }}
    >
      row {row}: {'words '.repeat((row * 7) % 40)}
    </div>
  );

  build() {
    const actions = {
      top: () => this.scroll.jumpTo(0),
      glide: () => this.scroll.animateTo(0),
      middle: () => this.scroll.jumpTo(this.scroll.maxOffset / 2),
      'remove row 3': () => {
        this.rows = this.rows.filter((row) => row !== 3);
        this.list.reload();
      },
      'grow rows': () => this.setState(() => (this.grown += 30)),
      'grow head': () => this.setState(() => (this.head += 100)),
      columns: () => this.setState(() => (this.columns = this.columns ? undefined : 2)),
    };
    return (
      <div class="flex h-full flex-col bg-white text-black">
        <Buttons actions={actions} />
        <RefreshList
          class="grow"
          list={this.list}
          scroll={this.scroll}
          columns={this.columns}
          lineClass="gap-2 px-2"
          row={this.renderRow}
        >
          <div class="bg-gray-200" style={{ height: this.head }}>
            head
          </div>
          <Pinned class="bg-gray-300 p-3">
            <span data-strip>strip</span>
          </Pinned>
        </RefreshList>
      </div>
    );
  }
}
