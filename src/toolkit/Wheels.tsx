import type { ComponentChildren } from 'preact';
import { ViewState, view } from './view';
import { Wheel, type WheelSize } from './Wheel';

export interface WheelsProps extends WheelSize {
  columns: string[][];
  /** Index of the initially selected item in each column. By default, the first item of each column is selected. */
  selected?: number[];
  /** Called when a wheel has stopped at another item. `selected` contains the selected index of each column. */
  onChange: (selected: number[]) => void;
}

/** Shows several columns of items, with one wheel for each column. */
export const Wheels = view(() => new WheelsState());

class WheelsState extends ViewState<WheelsProps> {
  private selected!: number[];

  override initState() {
    this.selected = this.props.selected ?? this.props.columns.map(() => 0);
  }

  private change(column: number, index: number) {
    this.setState(() => (this.selected = this.selected.with(column, index)));
    this.props.onChange(this.selected);
  }

  build() {
    const { columns, height, rowHeight } = this.props;
    return (
      <WheelFrame rowHeight={rowHeight}>
        {columns.map((items, column) => (
          <Wheel
            key={column}
            items={items}
            index={this.selected[column]!}
            onChange={(index) => this.change(column, index)}
            height={height}
            rowHeight={rowHeight}
          />
        ))}
      </WheelFrame>
    );
  }
}

/** Highlights the middle row and fades out the rows above and below it. */
export function WheelFrame({
  rowHeight = 32,
  children,
}: {
  rowHeight?: number;
  children: ComponentChildren;
}) {
  return (
    <div class="relative px-4">
      <div
        class="absolute inset-x-4 inset-y-0 my-auto rounded-lg bg-faint opacity-50"
        style={{ height: rowHeight }}
      />
      <div class="relative flex [mask-image:linear-gradient(transparent,#000_42%,#000_58%,transparent)]">
        {children}
      </div>
    </div>
  );
}
