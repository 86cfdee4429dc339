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

const patience = 30_000;

/** The answer of a call that failed on its way. Without "code" it is no success, without "data" it has no text. */
export const failure: HttpResponse = {
  data: { status: { succeed: 0, error_code: 'ZelvoHttpError', error_desc: '网络异常' } },
};

/** Performs one HTTP call. It never fails: what goes wrong gives the failure answer. */
export const zelvoRequest = (call: HttpCall) => track(request(call));

async function request({ method, url, header, data }: HttpCall): Promise<HttpResponse> {
  const stop = new AbortController();
  const wait = () => setTimeout(() => stop.abort(), patience);
  let timer = wait();
  try {
    const response = await fetch(method === 'GET' ? withQuery(url, data) : url, {
      method,
      headers: { 'content-type': 'application/json', ...header },
      body: method === 'GET' ? undefined : jsonText(data),
      signal: stop.signal,
    });
    clearTimeout(timer);
    timer = wait();
    // Some answers need a file of the module's to be read, which can be as late as they.
    const late = new Promise<never>((_, fail) => {
      stop.signal.onabort = fail;
    });
    const body = response.ok && (await Promise.race([response.text().then(parseJson), late]));
    const isAnswer = isObject(body) || Array.isArray(body);
    return isAnswer ? { statusCode: response.status, data: body as JsonObject } : failure;
  } catch {
    return failure;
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
