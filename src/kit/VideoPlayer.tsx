import type { Release } from '@/toolkit/Lifetime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { ZelvoVideoProgressIndicator } from './ZelvoVideoProgressIndicator';

interface VideoPlayerProps {
  /** Changing the URL later has no effect. */
  url: string;
  loop?: boolean;
  /** Classes for the whole player, including the progress bar at the bottom. */
  class: string;
  /** Classes for the part of the player that contains the video. */
  filmClass: string;
  onVideo?: (video: HTMLVideoElement) => void;
  /** Called when the controls appear or disappear. */
  onChanged?: (isShown: boolean) => void;
  /** Called when the video has ended or can't be played. */
  onEnd?: () => void;
  onFullscreen: () => void;
}

/** A video player that starts automatically. Tapping the video shows the controls for five seconds. */
export const VideoPlayer = view(() => new VideoPlayerState());

class VideoPlayerState extends ViewState<VideoPlayerProps> {
  private url = '';
  private video?: HTMLVideoElement;
  private showsControls = false;
  /** True if the browser has blocked autoplay. The play button is then shown until the shopper taps it. */
  private isRefused = false;
  private hiding?: Release;

  override initState() {
    this.url = this.props.url;
  }

  override didMount() {
    this.props.onVideo?.(this.video!);
    this.play();
  }

  override dispose() {
    // Release the video decoder immediately, because a phone has only a few of them.
    this.video?.removeAttribute('src');
    this.video?.load();
  }

  private async play() {
    this.isRefused = false;
    try {
      await this.video!.play();
    } catch (error) {
      this.isRefused = (error as Error).name === 'NotAllowedError';
    }
    this.setState();
  }

  private toggle() {
    if (this.video!.paused) this.play();
    else this.video!.pause();
  }

  private showControls(isShown: boolean) {
    this.hiding?.();
    this.setState(() => (this.showsControls = isShown));
    this.props.onChanged?.(isShown);
    if (isShown) this.hiding = this.after(5000, () => this.showControls(false));
  }

  build() {
    const { loop, class: area, filmClass, onEnd, onFullscreen } = this.props;
    const { video, showsControls } = this;
    const ratio = video?.videoWidth ? video.videoWidth / video.videoHeight : 1;
    const redraw = () => this.setState();
    return (
      <Tappable class={`active:opacity-100 ${area}`} onTap={() => this.showControls(!showsControls)}>
        <div class={`flex justify-center [container-type:size] ${filmClass}`}>
          <div
            class="relative aspect-(--ratio) max-h-full w-[min(100cqw,100cqh*var(--ratio))]"
            style={{ '--ratio': ratio }}
          >
            <video
              ref={(element) => {
                if (element) this.video = element;
              }}
              class="size-full"
              src={this.url}
              loop={loop}
              playsInline
              onLoadedMetadata={redraw}
              onPlay={redraw}
              onPause={redraw}
              onError={onEnd}
            />
            {(showsControls || this.isRefused) && (
              <Tappable
                class="absolute inset-0 m-auto flex size-16 items-center justify-center"
                aria-label={video?.paused ? '播放' : '暂停'}
                onTap={() => this.toggle()}
              >
                <svg viewBox="0 0 24 24" class="size-14 fill-white drop-shadow-md">
                  <path d={video?.paused ? 'M7 4v16l13-8z' : 'M6 4h4v16H6zM14 4h4v16h-4z'} />
                </svg>
              </Tappable>
            )}
          </div>
        </div>
        {video && (
          <div class="absolute inset-x-0 bottom-0">
            <ZelvoVideoProgressIndicator
              controller={video}
              showDetail={showsControls}
              playEnd={onEnd}
              onTap={onFullscreen}
            />
          </div>
        )}
      </Tappable>
    );
  }
}
