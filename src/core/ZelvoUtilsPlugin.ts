import { MethodChannel } from '@/host/MethodChannel';
import { textOrNone } from './hostReplies';

const channel = new MethodChannel('com.zelvo.qorbix/utils');

export class ZelvoUtilsPlugin {
  /** Rotates the screen: to landscape for a full-screen video, and back with the next call. */
  async orientationChange(args?: unknown) {
    return textOrNone(await channel.invoke('OrientationChange', args));
  }
}
