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
  data: JsonObject;
}

const patience = 30_000;

/** The answer of a call that failed on its way. Without "code" it is no success, without "data" it has no text. */
export const failure: HttpResponse = {
  data: { status: { succeed: 0, error_code: 'ZelvoHttpError', error_desc: '网络异常' } },
};

const underWay = new Set<Promise<unknown>>();

/** Settles when the calls that are under way have been answered, and those who made them have read the answers. */
export async function answersUnderWay() {
  if (!underWay.size) return;
  await Promise.all(underWay);
  await new Promise((resolve) => setTimeout(resolve));
}

/** Performs one HTTP call. It never fails: what goes wrong gives the failure answer. */
export function zelvoRequest(call: HttpCall): Promise<HttpResponse> {
  const answer = request(call);
  underWay.add(answer);
  answer.then(() => underWay.delete(answer));
  return answer;
}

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
    const body = response.ok && (await parseJson(await response.text()));
    return isObject(body) ? { statusCode: response.status, data: body } : failure;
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
