import type { Page } from '@playwright/test';

/** The name of the notice server in the launch object: `openModule(page, { …, notice_host: noticeHost })`. */
export const noticeHost = 'notices.example';

/** Plays the notice server, which greets each connection. Call this before the module opens. */
export async function noticeServer(page: Page) {
  const server = {
    /** The messages that the module has sent, oldest first. */
    heard: [] as unknown[],
    connections: 0,
    /** Sends a notice to the module. Type "3" with the address of a sound announces a payment. */
    say(_type: string, _data?: string) {},
  };
  await page.routeWebSocket(`wss://${noticeHost}:9399`, (socket) => {
    server.connections++;
    server.say = (type, data) => socket.send(JSON.stringify({ type, data }));
    socket.onMessage((text) => void server.heard.push(JSON.parse(String(text))));
    socket.onClose(() => void server.connections--);
    server.say('1');
  });
  return server;
}
