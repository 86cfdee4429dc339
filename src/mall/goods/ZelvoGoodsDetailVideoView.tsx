import { VideoPlayer } from '@/kit/VideoPlayer';

interface VideoViewProps {
  url: string;
  /** Played to its end, or can't be played. */
  playEnd: () => void;
  fullscreenChange: () => void;
}

/** Plays the video of a goods in place of its pictures. */
export const ZelvoGoodsDetailVideoView = ({ url, playEnd, fullscreenChange }: VideoViewProps) => (
  <VideoPlayer
    url={url}
    class="relative aspect-square bg-black"
    filmClass="size-full items-center"
    onEnd={playEnd}
    onFullscreen={fullscreenChange}
  />
);
