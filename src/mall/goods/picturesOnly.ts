import { timeout } from '@/platform/timeout';
import { pictureAddress } from '@/toolkit/pictureAddress';

const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map((match) => match[1]!.trim());

const pictures = (sources: string[]) =>
  sources.map(pictureAddress).filter((address) => address !== undefined);

// The patterns for HTML match only attributes in single quotes, because the mall's own editor writes them that way.
// All patterns run in linear time, so that a malicious description can't freeze the page.

export const picturesIn = (html: string) =>
  pictures(found(html, /<\s*img([^<>]*\/)>/g).flatMap((tag) => found(tag, /src='([^']+)'.+\/$/gs)));

export const sheetsIn = (html: string) => pictures(found(html, /<link[^<>]+?href='([^'<>]+)'/g));

export const picturesInSheet = (css: string) =>
  pictures(found(css, /url\(([^()]*)\)/g).map((address) => address.replace(/^['"]|['"]$/g, '')));

const largestSheet = 200_000;

/** Loads a style sheet as text, without applying it, and caches it on the phone. */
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

/** Returns the text of a response, or an empty string if the response is too large. */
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
