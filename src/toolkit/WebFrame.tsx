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

/**
 * Shows a foreign page, which can neither lead the module elsewhere nor reach into it. Pages that include
 * `channels.js` can speak with the module, as long as they come from the server that was asked for.
 */
export const WebFrame = view(() => new WebFrameState());

class WebFrameState extends ViewState<WebFrameProps> {
  line?: MessagePort;
  private frame!: HTMLIFrameElement;
  /** The addresses of the pages that have spoken, the present one last. */
  private visited: string[] = [];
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
    if (this.visited.at(-1) !== data.address) this.visited.push(data.address);
    line.onmessage = ({ data: [name, text] }) => {
      const { channels } = this.props;
      if (Object.hasOwn(channels, name)) channels[name]!(String(text));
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
    // From a page that doesn't speak it leads to the last one that does.
    const address = this.visited.at(this.line ? -2 : -1);
    if (!address?.startsWith('http') || (this.line && this.visited.length < 2)) return false;
    if (this.line) this.visited.pop();
    this.props.onLoading?.(true);
    this.frame.contentWindow!.location.replace(address);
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
