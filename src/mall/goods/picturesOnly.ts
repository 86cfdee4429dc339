import { timeout } from '@/platform/timeout';
import { pictureAddress } from '@/toolkit/pictureAddress';

const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map((match) => match[1]!.trim());

const pictures = (sources: string[]) =>
  sources.map(pictureAddress).filter((address) => address !== undefined);

// The mall's own editor writes its elements with single quotes; other HTML is shown as it is. Shops write the texts
// that are searched here: each pattern passes over them once, whatever they hold.

export const picturesIn = (html: string) =>
  pictures(found(html, /<\s*img([^<>]*\/)>/g).flatMap((tag) => found(tag, /src='([^']+)'.+\/$/gs)));

export const sheetsIn = (html: string) => pictures(found(html, /<link[^<>]+?href='([^'<>]+)'/g));

export const picturesInSheet = (css: string) =>
  pictures(found(css, /url\(([^()]*)\)/g).map((address) => address.replace(/^['"]|['"]$/g, '')));

const largestSheet = 200_000;

/** A style sheet that is only read, never applied. Once it has come, it is kept on the phone. */
export async function readSheet(address: string): Promise<string> {
  const kept = await caches.open('goods-descriptions');
  const sheet = await kept.match(address);
  if (sheet) return sheet.text();
  const answer = await fetch(address, { signal: timeout(10_000) });
  if (answer.status !== 200) return '';
  const text = await textOf(answer);
  await kept.put(address, new Response(text));
  return text;
}

/** Empty when it is too long to be a sheet of pictures. */
async function textOf({ body }: Response) {
  const reader = body!.getReader();
  const parts: Uint8Array<ArrayBuffer>[] = [];
  for (let size = 0; size <= largestSheet; ) {
    const { value } = await reader.read();
    if (!value) return new Blob(parts).text();
    parts.push(value);
    size += value.length;
  }
  reader.cancel();
  return '';
}
