import type { CredentialStore } from './host';

/** So long (ms) each use waits for the one before. An app that doesn't answer a write must still hear of a logout. */
const storeTimeout = 3000;

let last: Promise<unknown> = Promise.resolve();

/** One after the other, so that a read sees the write before it and the last write stays. */
function inOrder<T>(work: (store: CredentialStore) => Promise<T>) {
  const result = last.then(async () =>
    work(globalThis.zelvoHost?.credentials ?? (await import('./browserCredentials')).browserCredentials),
  );
  const tooLong = () => new Promise((resolve) => setTimeout(resolve, storeTimeout));
  last = last.then(() => Promise.race([result, tooLong()])).catch(() => {});
  return result;
}

/** Secrets that outlive the module. Nobody waits for a write, so a store that fails disturbs no page. */
export const credentials = {
  /** Whether the app has a store; else the module keeps its own. */
  get areOfApp() {
    return !!globalThis.zelvoHost?.credentials;
  },
  read: (key: string) => inOrder(async (store) => (await store.read(key)) ?? undefined),
  write: (key: string, value: string) => void inOrder((store) => store.write(key, value)).catch(() => {}),
  delete: (key: string) => void inOrder((store) => store.delete(key)).catch(() => {}),
};
