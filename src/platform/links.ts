import { MethodChannel } from '@/host/MethodChannel';
import { isSameExit } from '@/toolkit/taps';

const channel = new MethodChannel('com.zelvo.qorbix/plugin');

/**
 * Opens a link outside the module: web pages in the browser, phone numbers in the dialler, and the app's own links in
 * the app. All other links are ignored, because links come from the server and could be harmful.
 */
export function openLink(link: string) {
  if (isSameExit(link)) return;
  const scheme = /^\s*([a-z][a-z\d+.-]*):/i.exec(link)?.[1]?.toLowerCase();
  if (scheme === 'http' || scheme === 'https') follow(link.trim(), '_blank');
  else if (scheme === 'tel') dial(link.slice(link.indexOf(':') + 1));
  else if (scheme === 'zelvo' || scheme === 'zelvoopen')
    channel.invoke('NativeOpenType', { url: link.trim() }).catch(() => {});
}

/** Opens the dialler. `text` contains a phone number, such as "400-123-4567 (客服)". */
export function dial(text: string) {
  const number = text.split(';')[0]!.replace(/[^\d+*#]/g, '');
  if (number) follow(`tel:${number.replaceAll('#', '%23')}`, '_self');
}

function follow(href: string, target: string) {
  Object.assign(document.createElement('a'), { href, target, rel: 'noopener noreferrer' }).click();
}
