import { chime } from '../chime';

interface Connection {
  onmessage?: ((message: { data: string }) => void) | null;
}

/**
 * Simulates the notice server for the module in a frame. Returns a function that sends a notice to every open
 * connection. On a voucher's page, the notice means "used". On a merchant's page, it means "paid".
 */
export function simulateNotices(view: Window & typeof globalThis, log: (sent: string) => void) {
  const connections = new Set<Connection>();
  const say = (to: Connection, notice: object) => to.onmessage?.({ data: JSON.stringify(notice) });
  const connect = () => {
    const connection = {
      readyState: WebSocket.OPEN,
      onmessage: null,
      send: log,
      close: () => void connections.delete(connection),
    };
    connections.add(connection);
    setTimeout(() => say(connection, { type: '1' }), 100);
    return connection;
  };
  view.WebSocket = new Proxy(view.WebSocket, {
    construct: (real, [address, ...more]) =>
      String(address).endsWith(':9399') ? connect() : new real(address, ...more),
  });
  return () => {
    for (const connection of connections) say(connection, { type: '3', data: chime() });
  };
}
