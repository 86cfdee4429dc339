import { Component, type ComponentChildren } from 'preact';
import type { ScrollController } from './ScrollController';
import { FollowScroll } from './ScrollView';

interface FloatingHeadProps {
  /** Content right below the header that stays visible after the header has scrolled away. */
  pinned?: ComponentChildren;
  class?: string;
  children?: ComponentChildren;
}

/**
 * A header at the top of a list, above the rows. It scrolls away with the rows, and reappears as soon as the shopper
 * scrolls back up.
 */
export class FloatingHead extends Component<FloatingHeadProps> {
  private box?: HTMLElement | null;
  private head?: HTMLElement | null;
  private offset = 0;
  private hidden = 0;

  private follow = ({ position, pulled, byUser }: ScrollController) => {
    const height = this.head?.offsetHeight ?? 0;
    const way = position - this.offset;
    // If the page's code scrolls the list up, the header reappears only at the top of the list.
    if (way > 0 || byUser) this.hidden += way;
    this.hidden = Math.min(Math.max(this.hidden, 0), height, position);
    this.offset = position;
    // Pulling the list past its end moves the whole list up. The header has to stay where it is.
    if (this.box) this.box.style.top = `${Math.max(pulled, 0) - this.hidden}px`;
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
