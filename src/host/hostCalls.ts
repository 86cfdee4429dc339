import './host';

type Handler = (argument: unknown) => void;

const handlers = new Map<string, Handler[]>();

/**
 * Registers a handler for the app's calls to a method. The returned function removes the handler. If a method has
 * several handlers, only the latest one is called.
 */
export function onHostCall(method: string, handler: Handler): () => void {
  if (globalThis.zelvoHost) globalThis.zelvoHost.receive = receive;
  const entry: Handler = (argument) => handler(argument);
  handlers.set(method, [...(handlers.get(method) ?? []), entry]);
  return () => {
    handlers.set(
      method,
      handlers.get(method)!.filter((other) => other !== entry),
    );
  };
}

function receive(method: string, argument?: unknown) {
  const handler = handlers.get(method)?.at(-1);
  // The handler runs in a microtask, so that its errors don't reach the app.
  if (handler) queueMicrotask(() => handler(argument));
  return 'success';
}
