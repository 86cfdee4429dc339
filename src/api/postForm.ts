import { GlobalParams } from '@/core/GlobalParams';
import { fetchJson } from './zelvoRequest';

/** So long (ms) a form may take: two photos on a slow line. What takes longer doesn't end. */
const uploadTimeout = 90_000;

interface Posting {
  headers?: Record<string, string>;
  /** Gives the form up. */
  stop?: AbortController;
}

/** Posts a form with files to the mall and reads the answer, whatever its envelope. Fails when none comes. */
export async function postForm(
  endpoint: string,
  parts: Record<string, string | File>,
  { headers, stop }: Posting = {},
) {
  // The browser writes the content type itself, because only it knows where one part ends.
  const form = new FormData();
  for (const [name, part] of Object.entries(parts)) form.append(name, part);
  const address = `${GlobalParams.current?.getBaseUrl}${endpoint}`;
  return (await fetchJson(address, { method: 'POST', body: form, headers }, uploadTimeout, stop)).json;
}
