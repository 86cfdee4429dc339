import { MethodChannel } from '@/host/MethodChannel';
import type { JsonObject } from '@/models/json';
import { textOrNone } from './hostReplies';

const channel = new MethodChannel('com.zelvo.qorbix/share');

export class ZelvoSharePlugin {
  /** Shares content in a WeChat chat (method "WX") or in WeChat Moments (method "WXCircle"). */
  async share(method: string, map: JsonObject) {
    return textOrNone(await channel.invoke(method, map));
  }
}
