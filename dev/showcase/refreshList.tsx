import { PagedList } from '@/toolkit/PagedList';
import { RefreshList } from '@/toolkit/RefreshList';
import { ViewState, view } from '@/toolkit/view';

/** A list with three pages. The field sets how many rows a page has. */
export default view(() => new RefreshListPieceState());

class RefreshListPieceState extends ViewState {
  private asked: number[] = [];
  private size = 20;
  private list = new PagedList(async (page) => {
    this.setState(() => this.asked.push(page));
    await new Promise((resolve) => this.after(150, () => resolve(undefined)));
    const items = Array.from({ length: this.size }, (_, row) => `row ${(page - 1) * this.size + row}`);
    return { items, more: page < 3 };
  });

  override initState() {
    this.list.reload();
  }

  build() {
    return (
      <div class="flex h-full flex-col bg-white text-black">
        <input
          aria-label="rows"
          type="number"
          class="m-2 border p-2"
          value={this.size}
          onChange={(event) => {
            this.size = Number(event.currentTarget.value);
            this.list.reload();
          }}
        />
        <output class="px-2" data-asked>
          {this.asked.join(' ')}
        </output>
        <RefreshList
          class="grow"
          list={this.list}
          row={(text) => <div class="border-b border-gray-200 p-3">{text}</div>}
          empty={<div class="p-20 text-center">nothing here</div>}
        />
      </div>
    );
  }
}
