import { MethodChannel } from '@/host/MethodChannel';
import { textOrNone } from './hostReplies';

const channel = new MethodChannel('com.zelvo.qorbix/utils');

export class ZelvoUtilsPlugin {
  /** Switches the screen between portrait and landscape, for full-screen videos. */
  async orientationChange(args?: unknown) {
    return textOrNone(await channel.invoke('OrientationChange', args));
  }
}
