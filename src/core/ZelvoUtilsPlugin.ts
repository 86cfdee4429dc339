import { MethodChannel } from '@/host/MethodChannel';
import { textOrNone } from './hostReplies';

const channel = new MethodChannel('com.zelvo.qorbix/utils');

export class ZelvoUtilsPlugin {
  /** Turns the screen for a full-screen video, and back. */
  async orientationChange(args?: unknown) {
    return textOrNone(await channel.invoke('OrientationChange', args));
  }
}
