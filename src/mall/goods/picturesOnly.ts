import { timeout } from '@/platform/timeout';
import { pictureAddress } from '@/toolkit/pictureAddress';

const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map((match) => match[1]!.trim());

const pictures = (sources: string[]) =>
  sources.map(pictureAddress).filter((address) => address !== undefined);

// These patterns match only attributes in single quotes, as the mall's own editor writes them. Other HTML is shown as
// it is. Stores could send HTML that makes a pattern extremely slow, so each pattern reads the text only once.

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

/** Returns the text of an answer, or an empty string if the answer is longer than `largestSheet`. */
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
