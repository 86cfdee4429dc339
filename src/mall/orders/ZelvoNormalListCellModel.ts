/** A row of a label and its value: amounts of an order, what can be done with it, lines of a profile. */
export interface ZelvoNormalListCellModel {
  title: string;
  value?: string;
  /** Tells the owner what the row stands for. */
  tag?: string;
  imageUrl?: string;
  showArrow?: boolean;
}
