import { VideoPlayer } from '@/kit/VideoPlayer';

interface VideoViewProps {
  url: string;
  /** Called when the video has ended or can't be played. */
  playEnd: () => void;
  fullscreenChange: () => void;
}

/** Plays a product's video in place of its pictures. */
export const ZelvoGoodsDetailVideoView = ({ url, playEnd, fullscreenChange }: VideoViewProps) => (
  <VideoPlayer
    url={url}
    class="relative aspect-square bg-black"
    filmClass="size-full items-center"
    onEnd={playEnd}
    onFullscreen={fullscreenChange}
  />
);
