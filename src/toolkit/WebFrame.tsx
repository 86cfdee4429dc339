import { ViewState, view } from './view';

/** Holds on to the page that a `WebFrame` shows. */
export class WebFrameController {
  /** @internal */ state?: WebFrameState;

  /** One step back among the pages that were shown; false when there is none. */
  goBack(): boolean {
    return this.state?.goBack() ?? false;
  }

  /** Calls a function that the page's script has defined; nothing while no page listens. */
  call(name: string, ...values: unknown[]) {
    this.state?.line?.postMessage([name, ...values]);
  }
}

interface WebFrameProps {
  controller: WebFrameController;
  /** The page, on another server than the module's; or instead a whole document. */
  address?: string;
  html?: string;
  /** What the page's script may say, by the name of the channel. */
  channels: Record<string, (text: string) => void>;
  onLoading?: (isLoading: boolean) => void;
}

const withoutHash = (address = '') => address.split('#')[0];

/**
 * Shows a foreign page, which can neither lead the module elsewhere nor reach into it. Pages that include
 * `channels.js` can speak with the module, as long as they come from the server that was asked for.
 */
export const WebFrame = view(() => new WebFrameState());

class WebFrameState extends ViewState<WebFrameProps> {
  line?: MessagePort;
  private frame!: HTMLIFrameElement;
  /** Where the pages that have spoken stood, the present place last. Places of one page have the same line. */
  private visited: { address: string; line: MessagePort }[] = [];
  private hasSpoken = false;
  /** By this the module knows the document that it was given: any page can come without an origin. */
  private readonly key = crypto.getRandomValues(new Uint32Array(4)).join();

  override initState() {
    const { controller, onLoading } = this.props;
    controller.state = this;
    const hear = (event: MessageEvent) => this.greet(event);
    addEventListener('message', hear);
    this.own(() => removeEventListener('message', hear));
    this.own(() => this.line?.close());
    onLoading?.(true);
  }

  private get origin() {
    const { address } = this.props;
    return address === undefined ? 'null' : new URL(address, document.baseURI).origin;
  }

  /** A page begins: from now on this line leads to it, and to no page after it. */
  private greet({ source, origin, data, ports: [line] }: MessageEvent) {
    if (!line || source !== this.frame.contentWindow || origin !== this.origin) return;
    if (origin === 'null' && data.key !== this.key) return;
    this.line?.close();
    this.line = line;
    this.hasSpoken = true;
    const { address } = data;
    // Loaded again, or gone back to.
    if (this.visited.at(-1)?.address === address) this.visited.pop();
    this.visited.push({ address, line });
    line.onmessage = ({ data: [name, text] }) => {
      const { channels, onLoading } = this.props;
      if (name === 'moved') this.visited.push({ address: text, line });
      else if (name === 'leaving') onLoading?.(true);
      else if (name === 'back') this.goBack();
      else if (Object.hasOwn(channels, name)) channels[name]!(String(text));
    };
  }

  private readonly onLoad = () => {
    if (!this.hasSpoken) {
      // A page that doesn't speak, perhaps of another site.
      this.line?.close();
      this.line = undefined;
    }
    this.hasSpoken = false;
    this.props.onLoading?.(false);
  };

  goBack() {
    const { line, visited } = this;
    // From a page that doesn't speak it leads to the last one that does.
    const place = visited.at(line ? -2 : -1);
    const isWithin = !!line && place?.line === line;
    if (!place || !(isWithin || place.address.startsWith('http'))) return false;
    const left = line && visited.pop()!;
    // Another place of the page that is there needs no loading.
    if (!isWithin && withoutHash(left?.address) !== withoutHash(place.address)) this.props.onLoading?.(true);
    if (line) line.postMessage(['back', place.address]);
    else this.frame.contentWindow!.location.replace(place.address);
    return true;
  }

  build() {
    const { address, html } = this.props;
    // With the module's own origin and scripts, a page could take this cage off.
    const isForeign = address !== undefined && this.origin !== location.origin;
    return (
      <iframe
        ref={(frame) => {
          if (frame) this.frame = frame;
        }}
        title="网页"
        class="block size-full border-0 bg-white"
        sandbox={`allow-scripts allow-forms allow-modals ${isForeign ? 'allow-same-origin' : ''}`}
        src={address}
        srcdoc={html === undefined ? undefined : this.withChannels(html)}
        onLoad={this.onLoad}
      />
    );
  }

  private withChannels(html: string) {
    const script = `<script src="${new URL('channels.js', document.baseURI)}" data-key="${this.key}"></script>`;
    return html.replace(/^\s*(<!doctype[^>]*>)?/i, (start) => start + script);
  }
}
