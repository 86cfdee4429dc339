/** What the native app puts into the page before the module's script runs (docs/embedding.md). */
export interface Host {
  launchText?: string;
  /** Fails with the message "not implemented" where the app has no handler. */
  call(channel: string, method: string, argument: unknown): Promise<unknown>;
  /** The app's protected store; without one the module keeps its own. */
  credentials?: CredentialStore;
  /** Set by the module: what the app calls. */
  receive?(method: string, argument?: unknown): string;
}

export interface CredentialStore {
  read(key: string): Promise<string | null | undefined>;
  write(key: string, value: string): Promise<unknown>;
  delete(key: string): Promise<unknown>;
}

declare global {
  var zelvoHost: Host | undefined;
}
