export interface Socket {
  /** Does nothing once the connection has failed or been closed. */
  send(text: string): void;
  close(): void;
}

/** A connection to the mall's notice server. It is opened once: when it drops, the page goes on without notices. */
export function openSocket(host: string, onText: (text: string) => void): Socket {
  const socket = new WebSocket(`wss://${host}:9399`);
  socket.onmessage = ({ data }) => {
    if (typeof data === 'string') onText(data);
  };
  return {
    send(text) {
      if (socket.readyState === WebSocket.OPEN) socket.send(text);
    },
    close() {
      socket.onmessage = null;
      socket.close();
    },
  };
}
