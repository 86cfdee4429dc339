import type { ComponentChildren } from 'preact';
import { ViewState, view } from './view';

interface TailTextProps {
  text: string;
  /** Shown at the end of the last line if the text is too long, for example a "more" button. */
  tail: ComponentChildren;
  lines?: number;
  class?: string;
}

/** Shows text in at most `lines` lines. If the text is too long, it is truncated and followed by `tail`. */
export const TailText = view(() => new TailTextState());

class TailTextState extends ViewState<TailTextProps> {
  private box!: HTMLElement;
  private shown!: HTMLElement;
  private tail!: HTMLElement;

  override didMount() {
    const observer = new ResizeObserver(() => this.fit());
    observer.observe(this.box);
    this.own(() => observer.disconnect());
    this.fit();
  }

  override didUpdate() {
    this.fit();
  }

  private fit() {
    const { text, lines = 1 } = this.props;
    const { box, shown, tail } = this;
    tail.hidden = false;
    shown.textContent = '';
    const room = box.clientHeight * lines + 1;
    const fits = (part: string) => {
      shown.textContent = part;
      return box.clientHeight <= room;
    };
    tail.hidden = true;
    if (fits(text)) return;
    tail.hidden = false;
    const characters = [...text];
    let longest = 0;
    for (let tooLong = characters.length; tooLong - longest > 1; ) {
      const middle = (longest + tooLong) >> 1;
      if (fits(characters.slice(0, middle).join(''))) longest = middle;
      else tooLong = middle;
    }
    shown.textContent = characters.slice(0, longest).join('');
  }

  build() {
    const { text, tail, class: names } = this.props;
    return (
      <div
        ref={(box) => {
          if (box) this.box = box;
        }}
        class={`relative whitespace-pre-wrap wrap-anywhere ${names ?? ''}`}
      >
        <span class="sr-only">{text}</span>
        <span
          aria-hidden
          ref={(shown) => {
            if (shown) this.shown = shown;
          }}
        />
        <span
          ref={(span) => {
            if (span) this.tail = span;
          }}
        >
          {tail}
        </span>
      </div>
    );
  }
}
