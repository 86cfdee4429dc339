/**
 * How a list of goods is sorted. A tap on the chosen tab turns the direction round; all tabs share it, so that it
 * stays when the shopper goes from price to sales.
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
