import type { ComponentChildren } from 'preact';
import { onDrag } from './drag';
import { glide, halt } from './glide';
import { ViewState, view } from './view';

interface SlideRowProps {
  /** Buttons that appear when the shopper swipes the row to the left. A tap on a button slides the row back. */
  actions?: ComponentChildren;
  class?: string;
  children: ComponentChildren;
}

/** A list row with buttons hidden behind its right edge. */
export const SlideRow = view(() => new SlideRowState());

class SlideRowState extends ViewState<SlideRowProps> {
  private row!: HTMLElement;
  private track!: HTMLElement;
  private buttons!: HTMLElement;
  private grabbedAt = 0;
  private offset = 0;

  override didMount() {
    this.own(
      onDrag(this.row, {
        accepts: (dx, dy) => this.buttons.offsetWidth > 0 && Math.abs(dx) > Math.abs(dy),
        start: () => {
          this.grabbedAt = halt(this.track).m41;
        },
        move: (dx) => {
          this.offset = Math.min(0, Math.max(-this.buttons.offsetWidth, this.grabbedAt + dx));
          this.track.style.transform = `translateX(${this.offset}px)`;
        },
        end: () => {
          const enough = Math.min(this.row.clientWidth / 5, this.buttons.offsetWidth / 2);
          this.settle(-this.offset >= enough);
        },
      }),
    );
  }

  private settle(open: boolean) {
    this.offset = open ? -this.buttons.offsetWidth : 0;
    glide(this.track, open ? `translateX(${this.offset}px)` : '', { ms: 100, easing: 'linear' });
  }

  build() {
    const { actions, class: names, children } = this.props;
    return (
      <div
        ref={(row) => {
          if (row) this.row = row;
        }}
        class={`touch-pan-y overflow-clip ${names ?? ''}`}
      >
        <div
          ref={(track) => {
            if (track) this.track = track;
          }}
          class="flex items-center"
        >
          <div class="w-full shrink-0">{children}</div>
          <div
            ref={(buttons) => {
              if (buttons) this.buttons = buttons;
            }}
            class="flex shrink-0 items-center self-stretch"
            // If the keyboard focus reaches a hidden button, the row slides open.
            onFocusIn={({ target }) => (target as Element).matches(':focus-visible') && this.settle(true)}
            onFocusOut={() => this.settle(false)}
            onClickCapture={() => this.settle(false)}
          >
            {actions}
          </div>
        </div>
      </div>
    );
  }
}
