import { AssetImage } from '@/toolkit/AssetImage';
import { onDrag } from '@/toolkit/drag';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { R } from './R';
import { ZelvoDateTimeFormatUtil } from './ZelvoDateTimeFormatUtil';

interface ZelvoVideoProgressIndicatorProps {
  controller: HTMLVideoElement;
  /** Whether to show the current time, the length of the video and the full-screen button. */
  showDetail?: boolean;
  playEnd?: () => void;
  /** Called when the full-screen button is tapped. */
  onTap?: () => void;
}

/** The progress bar of a video. The shopper can tap or drag it to jump to another position. */
export const ZelvoVideoProgressIndicator = view(() => new ZelvoVideoProgressIndicatorState());

class ZelvoVideoProgressIndicatorState extends ViewState<ZelvoVideoProgressIndicatorProps> {
  private bar!: HTMLElement;

  private get video() {
    return this.props.controller;
  }

  /** Length of the video in seconds, or 0 if the length is unknown or infinite. */
  private get duration() {
    const { duration } = this.video;
    return Number.isFinite(duration) ? duration : 0;
  }

  override initState() {
    const redraw = () => this.setState();
    for (const change of ['durationchange', 'timeupdate', 'progress']) this.on(change, redraw);
    this.on('ended', () => this.props.playEnd?.());
  }

  private on(event: string, action: () => void) {
    const { video } = this;
    video.addEventListener(event, action);
    this.own(() => video.removeEventListener(event, action));
  }

  override didMount() {
    let wasPlaying = false;
    let grabbedAt = 0;
    this.own(
      onDrag(this.bar.parentElement!, {
        accepts: (dx, dy) => this.duration > 0 && Math.abs(dx) > Math.abs(dy),
        start: ({ clientX }) => {
          wasPlaying = !this.video.paused;
          this.video.pause();
          grabbedAt = clientX;
          this.seekTo(clientX);
        },
        move: (dx) => this.seekTo(grabbedAt + dx),
        end: () => {
          const { video, duration } = this;
          // Don't call `play()` at the end of the video, because it would start again from the beginning.
          if (video.currentTime >= duration && !video.loop) this.props.playEnd?.();
          else if (wasPlaying) video.play();
        },
      }),
    );
  }

  private seekTo(clientX: number) {
    const { left, width } = this.bar.getBoundingClientRect();
    this.seek(((clientX - left) / width) * this.duration);
  }

  private seek(seconds: number) {
    const { video, duration } = this;
    if (!duration) return;
    video.currentTime = Math.min(Math.max(seconds, 0), duration);
    this.setState();
  }

  private seekByKey({ key }: KeyboardEvent) {
    const way = key === 'ArrowRight' ? 5 : key === 'ArrowLeft' ? -5 : 0;
    if (way) this.seek(this.video.currentTime + way);
  }

  build() {
    const { showDetail, onTap } = this.props;
    const { duration } = this;
    const { buffered, currentTime } = this.video;
    const loaded = buffered.length > 0 ? buffered.end(buffered.length - 1) : 0;
    const part = (seconds: number) => (duration > 0 ? `${(seconds / duration) * 100}%` : '0');
    const time = (seconds: number) => ZelvoDateTimeFormatUtil.zvFormatVideoTime(seconds * 1000);
    return (
      <Tappable
        class={`flex touch-pan-y active:opacity-100 items-center text-[14px] text-white ${showDetail ? 'gap-[15px] px-2.5 pb-5' : 'pt-[5px]'}`}
        role="group"
        tabIndex={-1}
        onTap={(event) => this.seekTo(event.clientX)}
      >
        {showDetail && time(currentTime)}
        <div
          ref={(bar) => {
            if (bar) this.bar = bar;
          }}
          role="slider"
          aria-label="播放进度"
          aria-valuemax={Math.trunc(duration)}
          aria-valuenow={Math.trunc(currentTime)}
          aria-valuetext={time(currentTime)}
          tabIndex={0}
          onKeyDown={(event) => this.seekByKey(event)}
          class={`relative h-1 flex-1 overflow-hidden bg-white/30 ${showDetail ? 'rounded-full' : ''} ${
            duration > 0 ? '' : 'animate-pulse'
          }`}
        >
          <div class="absolute h-full bg-white/60" style={{ width: part(loaded) }} />
          <div class="absolute h-full bg-ThemeColor" style={{ width: part(currentTime) }} />
        </div>
        {showDetail && time(duration)}
        {showDetail && (
          <Tappable
            class="-ml-2 flex h-[30px] w-10 items-center justify-center"
            aria-label="全屏"
            onTap={() => onTap?.()}
          >
            <AssetImage src={R.assetsImagesIconQorbixIconVideoFullscreen} color="white" class="size-5" />
          </Tappable>
        )}
      </Tappable>
    );
  }
}
