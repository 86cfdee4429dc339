import { pictureAddress } from '@/toolkit/pictureAddress';

const found = (text: string, pattern: RegExp) => [...text.matchAll(pattern)].map((match) => match[1]!.trim());

const pictures = (sources: string[]) =>
  sources.map(pictureAddress).filter((address) => address !== undefined);

// The mall's own editor writes its elements with single quotes; other HTML is shown as it is.

export const picturesIn = (html: string) => pictures(found(html, /<\s*img[^<>]+?src='([^'<>]+)'[^<>]+?\/>/g));

export const sheetsIn = (html: string) => pictures(found(html, /<link[^<>]+?href='([^'<>]+)'/g));

export const picturesInSheet = (css: string) => pictures(found(css, /url\(\s*['"]?([^)'"]+)['"]?\s*\)/g));

/** A style sheet that is only read, never applied. Once it has come, it is kept on the phone. */
export async function readSheet(address: string): Promise<string> {
  const kept = await caches.open('goods-descriptions');
  const sheet = await kept.match(address);
  if (sheet) return sheet.text();
  const answer = await fetch(address, { signal: AbortSignal.timeout(10_000) });
  if (answer.status !== 200) return '';
  await kept.put(address, answer.clone());
  return answer.text();
}
