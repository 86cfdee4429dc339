import { GlobalParams } from '@/core/GlobalParams';
import { fetchJson } from './zelvoRequest';

/** Timeout (ms) for an upload: enough for two photos on a slow connection. */
const uploadTimeout = 90_000;

interface Posting {
  headers?: Record<string, string>;
  /** Calling `abort()` on this controller cancels the upload. */
  stop?: AbortController;
}

/** Sends a form with files to the mall and returns the whole answer. Throws if there was no readable answer. */
export async function postForm(
  endpoint: string,
  parts: Record<string, string | File>,
  { headers, stop }: Posting = {},
) {
  // The "content-type" header isn't set here, because the browser has to add it, with the boundary between the parts.
  const form = new FormData();
  for (const [name, part] of Object.entries(parts)) form.append(name, part);
  const address = `${GlobalParams.current?.getBaseUrl}${endpoint}`;
  return (await fetchJson(address, { method: 'POST', body: form, headers }, uploadTimeout, stop)).json;
}
