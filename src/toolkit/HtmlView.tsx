import { fetchedAtLast } from './fetchedAtLast';
import { ViewState, view } from './view';

interface HtmlViewProps {
  html: string;
  /** Whether the HTML is part of the module. If so, it isn't sanitized, and its colours follow the theme. */
  isOwn?: boolean;
  /** Called with the address of a tapped link. By default, links do nothing. */
  onLink?: (address: string) => void;
  onPicture?: (address: string) => void;
  /** Classes that set the text's size, font and colour. The CSS variable `--link-color` sets the colour of links. */
  class?: string;
}

/** Styles that make HTML written for wide screens fit a phone. */
const styles = `
  * { max-width: 100% !important; box-sizing: border-box; overflow-wrap: anywhere; }
  img { height: auto !important; vertical-align: top; }
  a { color: var(--link-color, LinkText); }
  a, img { -webkit-user-drag: none; }
`;

function parseOwn(html: string) {
  const template = document.createElement('template');
  template.innerHTML = html;
  return template.content;
}

/**
 * Shows HTML, usually from a server. The HTML can't run scripts or draw outside its box, and the module's CSS rules
 * don't apply to its elements.
 */
export const HtmlView = view(() => new HtmlViewState());

class HtmlViewState extends ViewState<HtmlViewProps> {
  private host!: HTMLElement;

  override didMount() {
    const shadow = this.host.attachShadow({ mode: 'open' });
    shadow.addEventListener('click', (event) => this.tap(event));
    this.draw();
  }

  override didUpdate(before: HtmlViewProps) {
    if (before.html !== this.props.html) this.draw();
  }

  private async draw() {
    const { html, isOwn } = this.props;
    const isWanted = () => this.mounted && html === this.props.html;
    const read = isOwn
      ? parseOwn
      : (await fetchedAtLast(() => import('./sanitizeHtml'), isWanted))?.sanitizeHtml;
    if (!read || !isWanted()) return;
    const style = document.createElement('style');
    style.textContent = styles;
    this.host.shadowRoot!.replaceChildren(style, read(html));
  }

  private tap(event: Event) {
    const element = event.target as Element;
    const link = element.closest('a');
    const { onLink, onPicture } = this.props;
    // In the module, `stayInDocument` already prevents links from loading another page. This line is for the showcase,
    // which doesn't call `stayInDocument`.
    event.preventDefault();
    const address = link?.getAttribute('href');
    if (address && onLink) onLink(address);
    else if (element instanceof HTMLImageElement && onPicture) onPicture(element.src);
    else return;
    event.stopPropagation();
  }

  build() {
    const { isOwn, class: names = '' } = this.props;
    // The background stays white in the night theme, because HTML from a server has colours that suit a white
    // background.
    const paper = isOwn ? '' : 'bg-white text-[#555555]';
    // `contain` keeps even elements with `position: fixed` inside the box.
    return (
      <div class={`contain-content ${paper} ${names}`}>
        <div
          ref={(host) => {
            if (host) this.host = host;
          }}
        />
      </div>
    );
  }
}
