import { Component, type ComponentChild } from 'preact';
import { FollowScroll } from './ScrollView';

interface LazyRowsProps {
  count: number;
  row: (index: number) => ComponentChild;
}

const batch = 30;

/** The rows of a long list, built as they come near the screen. They stay once they are there. */
export class LazyRows extends Component<LazyRowsProps> {
  private built = batch;
  private end?: HTMLElement | null;

  private follow = () => {
    if (this.built >= this.props.count || !this.end) return;
    // Two screens ahead, so that a quick flick doesn't run out of rows.
    if (this.end.getBoundingClientRect().top > 3 * innerHeight) return;
    this.built += batch;
    this.forceUpdate();
  };

  override render({ count, row }: LazyRowsProps) {
    return (
      <>
        {Array.from({ length: Math.min(this.built, count) }, (_, index) => row(index))}
        <div
          ref={(element) => {
            this.end = element;
          }}
        />
        <FollowScroll onChange={this.follow} />
      </>
    );
  }
}
