import type { Page } from '@playwright/test';

/** What the launch object calls the server: `openModule(page, { …, notice_host: noticeHost })`. */
export const noticeHost = 'notices.example';

/** Plays the notice server for a page, from before the module opens. It greets each connection, as the real one does. */
export async function noticeServer(page: Page) {
  const server = {
    /** What the module has sent, oldest first. */
    heard: [] as unknown[],
    connections: 0,
    /** Sends a notice to whoever is connected; "3" with a sound's address announces a payment. */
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
