/*
 * Answers HTTP requests for a simulated mall, keeping a separate session per mall name in the URL,
 * so tests under different names share no state. A request is routed by the path part after that
 * name to a picture, a test command, an HTML page or an endpoint. Tests first store plans through
 * the control route; an endpoint request is recorded, then uses up a matching plan, and otherwise
 * runs the registered function against the session's state. The result leaves as a JSON envelope.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { buffer } from 'node:stream/consumers';
import { setTimeout as wait } from 'node:timers/promises';
import { parse } from '@/models/carefulJson';
import { jsonText } from '@/models/json';
import type { Plan, ReceivedCall } from '../MallControl';
import { treePage } from '../tree';
import { actions, answering, type Body, type Call, Envelope, refusal } from './endpoint';
import { MallState } from './MallState';
import { picture } from './picture';

// Each of these files registers its endpoints when it is loaded.
import.meta.glob(['../**/*.ts', '!../server/**', '!../plugin.ts', '!../MallControl.ts', '!../**/*.test.ts'], {
  eager: true,
});

class Session {
  calls: ReceivedCall[] = [];
  plans: Plan[] = [];

  constructor(readonly state: MallState) {}

  /** Returns the plan that a test has made for this request, if any, and counts it as used. */
  take(endpoint: string) {
    // Plans for the same endpoint are used in the order they were added. With no match the index
    // is -1, so the plan is undefined and nothing is removed.
    const index = this.plans.findIndex((plan) => plan.endpoint === endpoint);
    const plan = this.plans[index];
    // A plan with times 3 counts down to 2, then 1, and is removed at its third use. Without times
    // it serves one request.
    if (plan?.times && plan.times > 1) plan.times--;
    else if (plan) this.plans.splice(index, 1);
    return plan;
  }
}

const sessions = new Map<string, Session>();

export async function handle(request: IncomingMessage, response: ServerResponse) {
  // For "/mall/a/picture/shop/3.svg" the name is "a", the place is "picture" and the path is
  // ["shop", "3.svg"].
  const [, , name = '', place, ...path] = request.url!.split('?')[0]!.split('/');
  const address = `http://${request.headers.host}/mall/${name}`;
  if (!sessions.has(name)) sessions.set(name, new Session(new MallState(address)));
  const session = sessions.get(name)!;

  // These headers must be set before any branch calls writeHead, which merges them into every kind
  // of answer, errors included.
  response.setHeader('access-control-allow-origin', '*');
  response.setHeader(
    'access-control-allow-headers',
    request.headers['access-control-request-headers'] ?? '*',
  );
  if (request.method === 'OPTIONS') return void response.writeHead(204).end();

  if (place === 'picture') {
    sendFile(picture(session.state, path.join('/')), request.headers.range, response);
  } else if (place === 'control') {
    sendJson(response, control(name, session, parse((await buffer(request)).toString()) as Body));
  } else if (place === 'tree' && request.method === 'GET') {
    const { host, searchParams } = new URL(request.url!, `http://${request.headers.host}`);
    response.writeHead(200, { 'content-type': 'text/html' });
    response.end(treePage(`http://${host.replace('tree.', '')}`, searchParams));
  } else if (place === 'api' || place === 'tree') {
    await answer(session, request, response);
  } else response.writeHead(404).end();
}

const sendJson = (response: ServerResponse, value: unknown) =>
  void response.writeHead(200, { 'content-type': 'application/json' }).end(jsonText(value));

/** Sends a file, or only the requested range, as video players need it. */
function sendFile({ type, data }: ReturnType<typeof picture>, range = '', response: ServerResponse) {
  const bytes = Buffer.from(data);
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(range) ?? [];
  // For 1000 bytes, "bytes=200-299" gives 200 to 299, and "bytes=200-" has an empty last part, so
  // the end becomes 999. The end is inclusive, hence the + 1 when slicing.
  const [start, end] = [Number(first ?? 0), Math.min(Number(last || Infinity), bytes.length - 1)];
  const headers = { 'content-type': type, 'cache-control': 'max-age=3600', 'accept-ranges': 'bytes' };
  if (first)
    response.writeHead(206, { ...headers, 'content-range': `bytes ${start}-${end}/${bytes.length}` });
  else response.writeHead(200, headers);
  response.end(bytes.subarray(start, end + 1));
}

/**
 * Runs a test's command; a name that is not built in here is looked up among the registered
 * actions. After "reset" the next request with this name builds a new state, and with it new data
 * from `own`.
 */
function control(name: string, session: Session, { command, ...body }: Body) {
  if (command === 'plan') session.plans.push(body as Plan);
  else if (command === 'calls') return session.calls;
  else if (command === 'forget') session.calls = [];
  else if (command === 'reset') sessions.delete(name);
  else return actions.get(command)!(session.state, body) ?? null;
  return null;
}

async function answer(session: Session, request: IncomingMessage, response: ServerResponse) {
  const endpoint = decodeURIComponent(/[?&](?:url|act)=([^&]*)/.exec(request.url!)?.[1] ?? '');
  const sent = await buffer(request);
  const headers = request.headers as Record<string, string>;
  // A multipart body is decoded by the Response class, which needs the original content-type
  // header for its boundary. Its recorded text stays empty.
  const isForm = headers['content-type']?.startsWith('multipart/');
  const text = isForm ? '' : sent.toString();
  const body: Body = isForm
    ? Object.fromEntries(await new Response(sent, { headers }).formData())
    : text
      ? (parse(text) as Body)
      : {};
  // Recorded before the plan is applied, so tests also see the calls that are made to fail.
  session.calls.push({ endpoint, url: request.url!, headers, text, body });

  const { delay, fail, answer } = session.take(endpoint) ?? {};
  if (delay) await wait(delay);
  // The response is left open, so the client waits until it gives up itself.
  if (fail === 'silent') return;
  if (fail === 'dropped') return cut(response);
  if (fail === 'status') return void response.writeHead(500).end(jsonText({ code: 0, data: {} }));
  if (fail === 'unreadable') return void response.writeHead(200).end('<html>');
  if (fail === 'refused') return sendJson(response, refusal('操作失败，请稍后重试').json);
  if (typeof answer === 'string') return void response.writeHead(200).end(answer);
  const call = { endpoint, headers, token: headers['x-mavrin-authorization'] ?? '' };
  // A planned answer replaces the whole envelope and the endpoint does not run. With "lost" the
  // endpoint does run and its changes stay, although the client gets no answer; "dropped" returned
  // earlier, before any change.
  const envelope = answer ?? (await run(session.state, body, call));
  if (fail === 'lost') cut(response);
  else sendJson(response, envelope);
}

/** Breaks the connection after the headers. If it broke before them, the browser might send the request again. */
function cut(response: ServerResponse) {
  // One byte is promised and never sent, so the client sees a broken answer, not an empty one.
  response.writeHead(200, { 'content-length': 1 }).flushHeaders();
  response.socket?.destroySoon();
}

async function run(state: MallState, body: Body, call: Call) {
  const answer = answering(call.endpoint, body, state);
  if (!answer) {
    console.warn(`The sample mall has no endpoint "${call.endpoint}"`);
    return refusal(`接口不存在：${call.endpoint}`, 404).json;
  }
  try {
    const data = await answer(state, body, call);
    // An Envelope goes out as it is, as with paged lists; other results are wrapped with code 0,
    // and undefined becomes null so that "data" stays in the JSON.
    return data instanceof Envelope ? data.json : { code: 0, data: data ?? null };
  } catch (error) {
    // Helpers such as `signedIn` and `find` refuse by throwing an Envelope, which ends the
    // endpoint early but is still a normal answer. Other errors go on to the caller of `handle`.
    if (error instanceof Envelope) return error.json;
    throw error;
  }
}
