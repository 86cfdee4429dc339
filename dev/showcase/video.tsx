import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { VideoPlayer } from '@/kit/VideoPlayer';
import { MallControl } from '../mall/MallControl';

const film = `${new MallControl(location.origin, 'default').address}/picture/film`;

/** A video that plays immediately, and shows its controls after a tap. */
export default function Video() {
  return (
    <VideoPlayer
      url={film}
      loop
      class="relative h-full bg-black"
      filmClass="size-full items-center"
      onFullscreen={() => void ZelvoBaseApp.showAndDismiss('normal', '全屏')}
    />
  );
}
