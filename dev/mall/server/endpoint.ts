import type { Id, JsonObject } from '@/models/json';
import type { MallState } from './MallState';

/** What the module sent: the decoded parameters and the login token of its header. */
export interface Call {
  endpoint: string;
  headers: Record<string, string>;
  token: string;
}

// biome-ignore lint/suspicious/noExplicitAny: each endpoint knows its own parameters
export type Body = Record<string, any>;
type Answer = (state: MallState, body: Body, call: Call) => unknown;

export const endpoints = new Map<string, Answer>();
const shared: { name: string; answer: Answer; isMeant: (body: Body, state: MallState) => boolean }[] = [];
export const actions = new Map<string, (state: MallState, body: Body) => unknown>();

/** Answers an endpoint with what `answer` returns as the envelope's "data". */
export const endpoint = (name: string, answer: Answer) => void endpoints.set(name, answer);

/** Answers those calls of another area's endpoint that are meant for this one. */
export const sharedEndpoint = (
  name: string,
  isMeant: (body: Body, state: MallState) => boolean,
  answer: Answer,
) => void shared.push({ name, isMeant, answer });

export const answering = (name: string, body: Body, state: MallState) =>
  shared.find((one) => one.name === name && one.isMeant(body, state))?.answer ?? endpoints.get(name);

/** Something that happens in the mall without the shopper, such as an invoice being approved; tests start it. */
export const action = (name: string, run: (state: MallState, body: Body) => unknown) =>
  void actions.set(name, run);

/** Thrown or returned: a whole envelope in place of "data". */
export class Envelope {
  constructor(readonly json: JsonObject) {}
}

export const refusal = (msg: string, code = 1) => new Envelope({ code, data: { msg } });

/** Refuses the call unless someone is signed in. */
export function signedIn(call: Call) {
  if (!call.token) throw refusal('请先登录', 100);
}

export const sameId = (one: unknown, other: unknown) => String(one) === String(other);

/** The entry with this id, or a refusal. Ids may come as numbers or texts. */
export function find<T extends { id: Id }>(list: T[], id: unknown): T {
  const found = list.find((entry) => sameId(entry.id, id));
  if (!found) throw refusal('没有找到相关内容');
  return found;
}

/** One page of a list, cut by the "pagination" of the parameters or by "page" and "size". */
export function page<T>(list: T[], body: Body, write: (entry: T) => unknown = (entry) => entry) {
  const number = Number(body.pagination?.page ?? body.page ?? 1);
  const count = Number(body.pagination?.count ?? body.size ?? 10);
  const rows = list.slice((number - 1) * count, number * count);
  const more = number * count < list.length ? 1 : 0;
  return new Envelope({
    code: 0,
    data: rows.map(write),
    paginated: { total: list.length, count: rows.length, more },
  });
}

/** Records that one area keeps for each session: `const invoices = own(() => [...])`, then `invoices(state)`. */
export function own<T>(make: (state: MallState) => T) {
  const kept = new WeakMap<MallState, T>();
  return (state: MallState) => {
    if (!kept.has(state)) kept.set(state, make(state));
    return kept.get(state) as T;
  };
}
