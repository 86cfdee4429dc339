import { awaitAtStartup } from '@/core/underWay';
import { isObject, type JsonObject, jsonText, parseJson } from '@/models/json';

export interface HttpCall {
  method: 'GET' | 'POST';
  url: string;
  header: Record<string, string>;
  data: JsonObject;
}

export interface HttpResponse {
  /** Undefined if there was no readable response. */
  statusCode?: number;
  /**
   * The JSON of the response, usually an object with the keys "code" and "data". Some endpoints send a plain list
   * instead, although this type doesn't say so.
   */
  data: JsonObject;
}

/** Takes the place of a response that is missing or unreadable. It has no "code", so it doesn't count as a success. */
export const failure: HttpResponse = {
  data: { status: { succeed: 0, error_code: 'ZelvoHttpError', error_desc: '网络异常' } },
};

/** Sends an HTTP request. Returns `failure` after any error, and never throws. */
export const zelvoRequest = (call: HttpCall) => awaitAtStartup(request(call));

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

/**
 * Sends a request and returns the status and JSON of the response. Throws after an HTTP error or a timeout. The server
 * has `timeout` ms to start the response, and another `timeout` ms to finish it.
 */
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
    // This promise applies the timeout to `parseJson`, too, because aborting `fetch` doesn't stop the parser.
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
