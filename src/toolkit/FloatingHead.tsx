import { Component, type ComponentChildren } from 'preact';
import type { ScrollController } from './ScrollController';
import { FollowScroll } from './ScrollView';

interface FloatingHeadProps {
  /** Stays in sight, right below the head. */
  pinned?: ComponentChildren;
  class?: string;
  children?: ComponentChildren;
}

/** The first child of a list: leaves with it, and comes back on any scroll towards the start. */
export class FloatingHead extends Component<FloatingHeadProps> {
  private box?: HTMLElement | null;
  private head?: HTMLElement | null;
  private offset = 0;
  private hidden = 0;

  private follow = ({ position, byUser }: ScrollController) => {
    const height = this.head?.offsetHeight ?? 0;
    const way = position - this.offset;
    // A list that the page takes back doesn't bring the head along: nobody has looked for it.
    if (way > 0 || byUser) this.hidden += way;
    this.hidden = Math.min(Math.max(this.hidden, 0), height, position);
    this.offset = position;
    if (this.box) this.box.style.top = `${-this.hidden}px`;
  };

  override render({ pinned, class: look = '', children }: FloatingHeadProps) {
    return (
      <div
        ref={(element) => {
          this.box = element;
        }}
        class={`sticky top-0 z-10 ${look}`}
      >
        <FollowScroll onChange={this.follow} />
        <div
          ref={(element) => {
            this.head = element;
          }}
        >
          {children}
        </div>
        {pinned}
      </div>
    );
  }
}
