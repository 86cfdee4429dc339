import { MethodChannel } from '@/host/MethodChannel';
import type { JsonObject } from '@/models/json';
import { textOrNone } from './hostReplies';

const channel = new MethodChannel('com.zelvo.qorbix/share');

export class ZelvoSharePlugin {
  /** "WX" shares to a WeChat chat, "WXCircle" to the moments. */
  async share(method: string, map: JsonObject) {
    return textOrNone(await channel.invoke(method, map));
  }
}
