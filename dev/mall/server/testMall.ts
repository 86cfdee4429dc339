import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll } from 'vitest';
import { MallControl } from '../MallControl';
import { handle } from './handle';

/** Serves the sample mall to the tests of a file. Returns a function that opens a session. */
export function serveMall() {
  const server = createServer((request, response) => void handle(request, response));
  beforeAll(() => new Promise<void>((ready) => server.listen(0, '127.0.0.1', ready)));
  afterAll(() => void server.close());
  return () => {
    const { port } = server.address() as AddressInfo;
    return new MallControl(`http://127.0.0.1:${port}`, crypto.randomUUID());
  };
}

/** Sends a request, by default with a login, and returns the whole answer. */
export async function ask({ api }: MallControl, endpoint: string, body: object = {}, token = 'demo') {
  const headers = { 'x-mavrin-authorization': token };
  return (await fetch(api + endpoint, { method: 'POST', headers, body: JSON.stringify(body) })).json();
}
