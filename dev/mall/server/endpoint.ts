import type { Id, JsonObject } from '@/models/json';
import type { MallState } from './MallState';

/** A request: its endpoint, its headers, and the login token in them. */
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

/** Registers an endpoint. The result of `answer` is sent as the "data" of the answer. */
export const endpoint = (name: string, answer: Answer) => void endpoints.set(name, answer);

/** Registers a second function for an existing endpoint. It answers only the requests that `isMeant` accepts. */
export const sharedEndpoint = (
  name: string,
  isMeant: (body: Body, state: MallState) => boolean,
  answer: Answer,
) => void shared.push({ name, isMeant, answer });

export const answering = (name: string, body: Body, state: MallState) =>
  shared.find((one) => one.name === name && one.isMeant(body, state))?.answer ?? endpoints.get(name);

/** Registers something that the mall does by itself, such as approving an invoice. Tests run it by its name. */
export const action = (name: string, run: (state: MallState, body: Body) => unknown) =>
  void actions.set(name, run);

/** A whole answer, not only its "data". An endpoint can return it or throw it. */
export class Envelope {
  constructor(readonly json: JsonObject) {}
}

export const refusal = (msg: string, code = 1) => new Envelope({ code, data: { msg } });

/** Refuses a request without a login. */
export function signedIn(call: Call) {
  if (!call.token) throw refusal('请先登录', 100);
}

export const sameId = (one: unknown, other: unknown) => String(one) === String(other);

/** Returns the entry with this id, or refuses the request. Ids can be numbers or strings. */
export function find<T extends { id: Id }>(list: T[], id: unknown): T {
  const found = list.find((entry) => sameId(entry.id, id));
  if (!found) throw refusal('没有找到相关内容');
  return found;
}

/** Returns one page of a list. The request chooses it with "pagination", or with "page" and "size". */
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

/** Creates data of which each session has its own copy: `const invoices = own(() => [...])`, then `invoices(state)`. */
export function own<T>(make: (state: MallState) => T) {
  const kept = new WeakMap<MallState, T>();
  return (state: MallState) => {
    if (!kept.has(state)) kept.set(state, make(state));
    return kept.get(state) as T;
  };
}
