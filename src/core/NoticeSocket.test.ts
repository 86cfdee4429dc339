import { beforeEach, expect, test, vi } from 'vitest';
import { GlobalParams } from './GlobalParams';
import { NoticeSocket } from './NoticeSocket';

const connections: FakeConnection[] = [];
vi.spyOn(console, 'log').mockImplementation(() => {});

class FakeConnection {
  static OPEN = 1;
  readyState = 1;
  sent: string[] = [];
  onmessage?: ((message: { data: string }) => void) | null;
  constructor(readonly address: string) {
    connections.push(this);
  }
  send(text: string) {
    this.sent.push(text);
  }
  close() {
    this.readyState = 3;
  }
}

beforeEach(() => {
  vi.stubGlobal('WebSocket', FakeConnection);
  connections.length = 0;
  GlobalParams.current = new GlobalParams();
});

test('greetings and heartbeats get a reply, but do not reach the page', () => {
  GlobalParams.current!.initParams({ notice_host: 'notices.example' });
  const heard: unknown[] = [];
  const socket = new NoticeSocket('storeservice', 25, (type, { data }) => heard.push([type, data]));
  const [connection] = connections;
  expect(connection!.address).toBe('wss://notices.example:9399');
  for (const text of [
    '{"type":"1"}',
    '{"type":"addauction"}',
    '{"type":1}',
    'no JSON',
    '[]',
    '{"type":"3","data":"a.mp3"}',
  ])
    connection!.onmessage!({ data: text });
  socket.ask('2');
  expect(connection!.sent).toEqual([
    '{"bid":25,"type":"1"}',
    '{"type":"addauction"}',
    '{"bid":25,"type":"2"}',
  ]);
  expect(heard).toEqual([['3', 'a.mp3']]);
  socket.close();
  socket.ask('2');
  expect(connection!.sent).toHaveLength(3);
});

test('no connection is opened without a notice server', () => {
  GlobalParams.current!.initParams({});
  const socket = new NoticeSocket('discount', null, () => {});
  socket.ask('2');
  socket.close();
  expect(connections).toEqual([]);
});
