import { fetchedAtLast } from './fetchedAtLast';
import { ViewState, view } from './view';

interface HtmlViewProps {
  html: string;
  /** The text is the module's own, not a server's: it is shown as it stands. */
  isOwn?: boolean;
  /** Links and pictures that nobody asks for do nothing. */
  onLink?: (address: string) => void;
  onPicture?: (address: string) => void;
  /** Size, font and colour of the text; `--link-color` for that of the links. */
  class?: string;
}

/** Pages made for wide screens are narrowed to this one. */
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

/** Shows HTML from a server with the browser's own styles. Nothing in it runs or reaches beyond its box. */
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
    // Whatever was tapped, the page that shows it stays.
    event.preventDefault();
    const address = link?.getAttribute('href');
    if (address && onLink) onLink(address);
    else if (element instanceof HTMLImageElement && onPicture) onPicture(element.src);
    else return;
    event.stopPropagation();
  }

  build() {
    const { isOwn, class: names = '' } = this.props;
    // Authors choose their colours for white paper, which is the same by night.
    const paper = isOwn ? '' : 'bg-white text-[#555555]';
    // `contain` also holds what is placed on the screen instead of in the text.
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
