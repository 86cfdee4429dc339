import type { CredentialStore } from './host';

/**
 * Maximum time (ms) that a call to the credential store waits for the previous call to finish. Without this limit, a
 * call that never finishes would block all later calls. For example, the login token couldn't be deleted when the
 * shopper signs out.
 */
const storeTimeout = 3000;

let last: Promise<unknown> = Promise.resolve();

/**
 * Runs `work` when the previous call to the store has finished, or after `storeTimeout`. This order ensures that a read
 * returns the last value written.
 */
function inOrder<T>(work: (store: CredentialStore) => Promise<T>) {
  const result = last.then(async () =>
    work(globalThis.zelvoHost?.credentials ?? (await import('./browserCredentials')).browserCredentials),
  );
  const tooLong = () => new Promise((resolve) => setTimeout(resolve, storeTimeout));
  last = last.then(() => Promise.race([result, tooLong()])).catch(() => {});
  return result;
}

/**
 * The store that keeps the login token between starts. `write` and `delete` return immediately, and their errors are
 * ignored.
 */
export const credentials = {
  /** Whether the app provides a credential store. If not, the module uses its own (`browserCredentials`). */
  get areOfApp() {
    return !!globalThis.zelvoHost?.credentials;
  },
  read: (key: string) => inOrder(async (store) => (await store.read(key)) ?? undefined),
  write: (key: string, value: string) => void inOrder((store) => store.write(key, value)).catch(() => {}),
  delete: (key: string) => void inOrder((store) => store.delete(key)).catch(() => {}),
};
