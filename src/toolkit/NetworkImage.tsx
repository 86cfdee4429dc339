import type { ComponentChildren } from 'preact';
import { fits } from './AssetImage';
import { calm } from './transitions';
import { ViewState, view } from './view';

interface NetworkImageProps {
  url?: string;
  fit?: keyof typeof fits;
  width?: number;
  height?: number;
  class?: string;
  /** A picture that comes with the module and fills its place until it is there. */
  mark?: string;
  /** Stands in the picture's place while it loads. */
  loading?: ComponentChildren;
  /** Stands there after a failure; without it, `loading` stays. */
  failed?: ComponentChildren;
  /** The picture appears slowly over the placeholder. */
  fade?: boolean;
  label?: string;
}

/** A picture from a server. */
export function NetworkImage(props: NetworkImageProps) {
  return <Picture key={props.url} {...props} />;
}

const Picture = view(() => new PictureState());

class PictureState extends ViewState<NetworkImageProps> {
  private phase: 'loading' | 'fading' | 'done' | 'failed' = 'loading';
  private image: HTMLImageElement | null = null;
  private retries = 3;

  override initState() {
    if (!this.props.url) this.phase = 'failed';
  }

  override didMount() {
    // A picture that the browser still holds is shown at once.
    if (this.image?.complete && this.image.naturalWidth > 0) this.enter('done');
  }

  override dispose() {
    // Older web views keep a picture that hasn't come, and its whole page with it.
    this.image?.removeAttribute('src');
  }

  private enter(phase: typeof this.phase) {
    this.setState(() => (this.phase = phase));
  }

  private loaded() {
    if (this.phase !== 'loading') return;
    if (!this.props.fade || calm()) {
      this.enter('done');
      return;
    }
    this.enter('fading');
    this.image?.animate([{ opacity: 0 }, { opacity: 1 }], 300).finished.then(() => this.enter('done'));
  }

  private error() {
    if (this.retries-- === 0) {
      this.enter('failed');
      this.waitForConnection();
      return;
    }
    this.after(100, () => {
      // Safari asks nobody for an address that the picture has already.
      this.image?.removeAttribute('src');
      this.image?.setAttribute('src', this.props.url!);
    });
  }

  /** Else what a tunnel has kept back would be missing until the page is opened anew. */
  private waitForConnection() {
    const tryAgain = () => {
      this.retries = 3;
      this.enter('loading');
    };
    addEventListener('online', tryAgain, { once: true });
    this.own(() => removeEventListener('online', tryAgain));
  }

  build() {
    const {
      url,
      fit = 'cover',
      width,
      height,
      class: names,
      mark,
      loading,
      failed = loading,
      label,
    } = this.props;
    const { phase } = this;
    const background = mark && phase !== 'done' ? `url("${mark}") center / cover` : undefined;
    return (
      <div
        class={`grid shrink-0 grid-cols-[minmax(0,1fr)] grid-rows-[minmax(0,1fr)] overflow-hidden *:[grid-area:1/1] ${names ?? ''}`}
        style={{ width, height, background }}
      >
        {phase !== 'done' && (phase === 'failed' ? failed : loading)}
        {phase !== 'failed' && (
          <img
            ref={(image) => {
              this.image = image;
            }}
            // The words of a page come first; what is out of sight isn't fetched at all.
            loading="lazy"
            src={url}
            alt={label ?? ''}
            decoding="async"
            class={`size-full min-h-0 min-w-0 ${fits[fit]} ${phase === 'loading' ? 'invisible' : ''}`}
            onLoad={() => this.loaded()}
            onError={() => this.error()}
          />
        )}
      </div>
    );
  }
}
