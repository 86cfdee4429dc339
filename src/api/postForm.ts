import { GlobalParams } from '@/core/GlobalParams';
import { fetchJson } from './zelvoRequest';

/** Timeout (ms) for an upload: enough for two photos on a slow connection. */
const uploadTimeout = 90_000;

interface Posting {
  headers?: Record<string, string>;
  /** Calling `abort()` on this controller cancels the upload. */
  stop?: AbortController;
}

/**
 * Sends a form with files to the mall and returns the JSON of the response. Throws if there is no readable response.
 */
export async function postForm(
  endpoint: string,
  parts: Record<string, string | File>,
  { headers, stop }: Posting = {},
) {
  // The browser sets the "content-type" header itself, because it chooses the boundary between the parts.
  const form = new FormData();
  for (const [name, part] of Object.entries(parts)) form.append(name, part);
  const address = `${GlobalParams.current?.getBaseUrl}${endpoint}`;
  return (await fetchJson(address, { method: 'POST', body: form, headers }, uploadTimeout, stop)).json;
}
