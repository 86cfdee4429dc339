import type { ComponentChildren } from 'preact';
import { PageRow } from './PageRow';
import { StatefulView, ViewState } from './view';
import { ZoomBox } from './ZoomBox';

export interface ZoomGalleryProps {
  count: number;
  /** The picture, fitted into the page: `<NetworkImage fit="contain" class="size-full" …>`. */
  item: (index: number) => ComponentChildren;
  onTap?: () => void;
  onIndexChanged?: (index: number) => void;
  class?: string;
}

/** Pictures side by side, each of which can be zoomed; turning the page forgets the zoom. */
export class ZoomGallery extends StatefulView<ZoomGalleryProps> {
  createState() {
    return new ZoomGalleryState();
  }
}

class ZoomGalleryState extends ViewState<ZoomGallery> {
  private index = 0;

  private turn(index: number) {
    this.setState(() => {
      this.index = index;
    });
    this.props.onIndexChanged?.(index);
  }

  build() {
    const { count, item, onTap, class: names } = this.props;
    return (
      <PageRow
        index={this.index}
        first={0}
        last={count - 1}
        page={(index) => (
          <ZoomBox current={index === this.index} onTap={onTap}>
            {item(index)}
          </ZoomBox>
        )}
        ahead
        class={names ?? 'h-full'}
        onTurn={(index) => this.turn(index)}
      />
    );
  }
}
