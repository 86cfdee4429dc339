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
  /** Address of a placeholder picture that ships with the module. It is shown until the picture has loaded. */
  mark?: string;
  /** Content that is shown while the picture loads. If `mark` is also set, it is shown behind this content. */
  loading?: ComponentChildren;
  /** Content that is shown if the picture can't be loaded. By default, this is the same as `loading`. */
  failed?: ComponentChildren;
  /** Whether the picture fades in over the placeholder. */
  fade?: boolean;
  label?: string;
}

/** A picture from a server. If it fails to load, it is retried a few times, and again when the phone is back online. */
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
    // A cached picture is shown immediately, without fading in.
    if (this.image?.complete && this.image.naturalWidth > 0) this.enter('done');
  }

  override dispose() {
    // In older web views, a picture that is still loading would keep the closed page in memory. Removing `src` stops it
    // from loading.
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
      // Safari doesn't load the same address again unless `src` was removed first.
      this.image?.removeAttribute('src');
      this.image?.setAttribute('src', this.props.url!);
    });
  }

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
            // With lazy loading, the page's text appears before its pictures, and pictures far outside the screen
            // aren't loaded.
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
