/**
 * The sort order of a product list. Tapping the selected tab again reverses the direction. All tabs share the
 * direction, so it stays the same when the shopper switches from price to sales.
 */
export class GoodsSort {
  index = 0;
  ascending = false;

  get direction() {
    return this.ascending ? 'asc' : 'desc';
  }

  choose(index: number) {
    if (index === this.index) this.ascending = !this.ascending;
    this.index = index;
  }
}
