import { ViewState, view } from './view';

/** Controls the page in a `WebFrame`. */
export class WebFrameController {
  /** @internal */ state?: WebFrameState;

  /** Goes back one step in the frame's history. Returns false if there is nothing to go back to. */
  goBack(): boolean {
    return this.state?.goBack() ?? false;
  }

  /** Calls a function in the script of the framed page. Does nothing if the page doesn't include `channels.js`. */
  call(name: string, ...values: unknown[]) {
    this.state?.port?.postMessage([name, ...values]);
  }
}

interface WebFrameProps {
  controller: WebFrameController;
  /** The URL of a page on another server. Pass either `address` or `html`, a complete HTML document. */
  address?: string;
  html?: string;
  /** Handlers for messages from the page's script. The keys are the names of the channels. */
  channels: Record<string, (text: string) => void>;
  onLoading?: (isLoading: boolean) => void;
}

const withoutHash = (address = '') => address.split('#')[0];

/**
 * Shows a page from another server. The page can neither replace the module nor access its data. Pages that include
 * `channels.js` can exchange messages with the module, but only if they come from the same server as `address`.
 */
export const WebFrame = view(() => new WebFrameState());

class WebFrameState extends ViewState<WebFrameProps> {
  port?: MessagePort;
  private frame!: HTMLIFrameElement;
  /**
   * The frame's history, with the current address at the end. It contains only pages that include `channels.js`. If a
   * page changes its own address without reloading, another entry with the same `port` is added.
   */
  private visited: { address: string; port: MessagePort }[] = [];
  private hasSpoken = false;
  /**
   * Proves that a message comes from the document in the `html` prop. Its origin can't prove that, because it is "null",
   * like that of any sandboxed document.
   */
  private readonly key = crypto.getRandomValues(new Uint32Array(4)).join();

  override initState() {
    const { controller, onLoading } = this.props;
    controller.state = this;
    const hear = (event: MessageEvent) => this.greet(event);
    addEventListener('message', hear);
    this.own(() => removeEventListener('message', hear));
    this.own(() => this.port?.close());
    onLoading?.(true);
  }

  private get origin() {
    const { address } = this.props;
    return address === undefined ? 'null' : new URL(address, document.baseURI).origin;
  }

  /** Connects the module to a page that has just opened in the frame. Each page has a port of its own. */
  private greet({ source, origin, data, ports: [port] }: MessageEvent) {
    if (!port || source !== this.frame.contentWindow || origin !== this.origin) return;
    if (origin === 'null' && data.key !== this.key) return;
    this.port?.close();
    this.port = port;
    this.hasSpoken = true;
    const { address } = data;
    // If the page was reloaded or the shopper went back to it, it is already in `visited`, so its entry is replaced.
    if (this.visited.at(-1)?.address === address) this.visited.pop();
    this.visited.push({ address, port });
    port.onmessage = ({ data: [name, text] }) => {
      const { channels, onLoading } = this.props;
      if (name === 'moved') this.visited.push({ address: text, port });
      else if (name === 'leaving') onLoading?.(true);
      else if (name === 'back') this.goBack();
      else if (Object.hasOwn(channels, name)) channels[name]!(String(text));
    };
  }

  private readonly onLoad = () => {
    if (!this.hasSpoken) {
      // The new page doesn't include `channels.js`, so the module can't exchange messages with it.
      this.port?.close();
      this.port = undefined;
    }
    this.hasSpoken = false;
    this.props.onLoading?.(false);
  };

  goBack() {
    const { port, visited } = this;
    // If the current page doesn't include `channels.js`, it isn't in `visited`, so the last entry is the previous page.
    const place = visited.at(port ? -2 : -1);
    const isWithin = !!port && place?.port === port;
    if (!place || !(isWithin || place.address.startsWith('http'))) return false;
    const left = port && visited.pop()!;
    // Nothing is loaded if the shopper only goes back within the same page.
    if (!isWithin && withoutHash(left?.address) !== withoutHash(place.address)) this.props.onLoading?.(true);
    if (port) port.postMessage(['back', place.address]);
    else this.frame.contentWindow!.location.replace(place.address);
    return true;
  }

  build() {
    const { address, html } = this.props;
    // Only pages from other servers keep their origin. With the module's own origin, a page could remove the sandbox.
    const isForeign = this.origin.startsWith('http') && this.origin !== location.origin;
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
