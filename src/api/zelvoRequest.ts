import { track } from '@/core/underWay';
import { isObject, type JsonObject, jsonText, parseJson } from '@/models/json';

export interface HttpCall {
  method: 'GET' | 'POST';
  url: string;
  header: Record<string, string>;
  data: JsonObject;
}

export interface HttpResponse {
  /** None when no readable answer came. */
  statusCode?: number;
  /** The mall's envelope. One endpoint may send a list without any. */
  data: JsonObject;
}

/** The answer of a call that failed on its way. Without "code" it is no success, without "data" it has no text. */
export const failure: HttpResponse = {
  data: { status: { succeed: 0, error_code: 'ZelvoHttpError', error_desc: '网络异常' } },
};

/** Performs one HTTP call. It never fails: what goes wrong gives the failure answer. */
export const zelvoRequest = (call: HttpCall) => track(request(call));

async function request({ method, url, header, data }: HttpCall): Promise<HttpResponse> {
  try {
    const isGet = method === 'GET';
    const headers = { 'content-type': 'application/json', ...header };
    const call = { method, headers, body: isGet ? undefined : jsonText(data) };
    const { status, json } = await fetchJson(isGet ? withQuery(url, data) : url, call, 30_000);
    const isAnswer = isObject(json) || Array.isArray(json);
    return isAnswer ? { statusCode: status, data: json as JsonObject } : failure;
  } catch {
    return failure;
  }
}

/** Fails when the server refuses the call, or takes longer than `timeout` (ms) to answer or to send the answer. */
export async function fetchJson(
  address: string,
  call: RequestInit,
  timeout: number,
  stop = new AbortController(),
) {
  const wait = () => setTimeout(() => stop.abort(), timeout);
  let timer = wait();
  try {
    const answer = await fetch(address, { ...call, signal: stop.signal });
    if (!answer.ok) throw new Error(`The call was answered with ${answer.status}`);
    clearTimeout(timer);
    timer = wait();
    // Some answers need a file of the module's to be read, which can be as late as they.
    const late = new Promise<never>((_, fail) => stop.signal.addEventListener('abort', fail));
    return { status: answer.status, json: await Promise.race([answer.text().then(parseJson), late]) };
  } finally {
    clearTimeout(timer);
  }
}

function withQuery(url: string, data: JsonObject) {
  const query = Object.entries(data).map(([key, value]) => {
    const text = typeof value === 'object' ? jsonText(value) : String(value);
    return `${encodeURIComponent(key)}=${encodeURIComponent(text)}`;
  });
  return query.length ? `${url}${url.includes('?') ? '&' : '?'}${query.join('&')}` : url;
}
