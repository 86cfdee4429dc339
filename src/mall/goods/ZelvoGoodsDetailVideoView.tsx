import { ZelvoVideoProgressIndicator } from '@/kit/ZelvoVideoProgressIndicator';
import type { Release } from '@/toolkit/Lifetime';
import { Tappable } from '@/toolkit/Tappable';
import { StatefulView, ViewState } from '@/toolkit/view';

interface VideoViewProps {
  url: string;
  /** Played to its end, or can't be played. */
  playEnd: () => void;
  fullscreenChange: () => void;
}

/** Plays the video of a goods. A tap shows the controls for five seconds. */
export class ZelvoGoodsDetailVideoView extends StatefulView<VideoViewProps> {
  createState() {
    return new VideoViewState();
  }
}

class VideoViewState extends ViewState<ZelvoGoodsDetailVideoView> {
  private video?: HTMLVideoElement;
  private showsControls = false;
  private hiding?: Release;

  override didMount() {
    // Only now the progress bar has a video to follow.
    this.setState();
  }

  private showDetailView() {
    this.hiding?.();
    this.showControls(!this.showsControls);
    if (this.showsControls) this.hiding = this.after(5000, () => this.showControls(false));
  }

  private showControls(showsControls: boolean) {
    this.setState(() => {
      this.showsControls = showsControls;
    });
  }

  private toggle() {
    if (this.video?.paused) this.video.play();
    else this.video?.pause();
    this.setState();
  }

  build() {
    const { url, playEnd, fullscreenChange } = this.props;
    const { video, showsControls } = this;
    return (
      <Tappable class="relative aspect-square bg-black" onTap={() => this.showDetailView()}>
        <video
          ref={(element) => {
            if (element) this.video = element;
          }}
          class="size-full"
          src={url}
          autoplay
          playsInline
          onError={playEnd}
        />
        {showsControls && (
          <Tappable
            class="absolute inset-0 m-auto flex size-16 items-center justify-center"
            aria-label={video?.paused ? '播放' : '暂停'}
            onTap={() => this.toggle()}
          >
            <svg viewBox="0 0 24 24" class="size-14 fill-white">
              <path d={video?.paused ? 'M7 4v16l13-8z' : 'M6 4h4v16H6zM14 4h4v16h-4z'} />
            </svg>
          </Tappable>
        )}
        {video && (
          <div class="absolute inset-x-0 bottom-0">
            <ZelvoVideoProgressIndicator
              controller={video}
              showDetail={showsControls}
              playEnd={playEnd}
              onTap={fullscreenChange}
            />
          </div>
        )}
      </Tappable>
    );
  }
}
