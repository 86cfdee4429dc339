import './host';

type Handler = (argument: unknown) => void;

const handlers = new Map<string, Handler[]>();

/**
 * Takes the native app's calls of a method until it is released.
 * The latest handler alone answers; the one before it comes back when that is released.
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
  // The app gets its answer whatever the handler does.
  if (handler) queueMicrotask(() => handler(argument));
  return 'success';
}
