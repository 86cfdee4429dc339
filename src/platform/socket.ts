export interface Socket {
  /** Does nothing if the connection isn't open. */
  send(text: string): void;
  close(): void;
}

/** Connects to the mall's notice server. If the connection is lost, no more notices are received. */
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
