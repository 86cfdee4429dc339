import { GlobalParams } from '@/core/GlobalParams';
import { parseJson } from '@/models/json';

/** So long (ms) a form may take: two photos on a slow line. What takes longer doesn't end. */
const patience = 90_000;

interface Posting {
  headers?: Record<string, string>;
  /** Gives the form up. */
  stop?: AbortController;
}

/** Posts a form with files to the mall and reads the answer, whatever its envelope. Fails when none comes. */
export async function postForm(
  endpoint: string,
  parts: Record<string, string | File>,
  { headers, stop = new AbortController() }: Posting = {},
) {
  // The browser writes the content type itself, because only it knows where one part ends.
  const form = new FormData();
  for (const [name, part] of Object.entries(parts)) form.append(name, part);
  const post = async () => {
    const address = `${GlobalParams.current?.getBaseUrl}${endpoint}`;
    const answer = await fetch(address, { method: 'POST', body: form, headers, signal: stop.signal });
    if (!answer.ok) throw new Error(`The form was answered with ${answer.status}`);
    return parseJson(await answer.text());
  };
  const timer = setTimeout(() => stop.abort(), patience);
  // Reading an answer can need a file of the module's, which may never come either.
  const stopped = new Promise<never>((_, fail) => stop.signal.addEventListener('abort', fail));
  try {
    return await Promise.race([post(), stopped]);
  } finally {
    clearTimeout(timer);
  }
}
