/** The object that the app adds to the page before the module's script runs (see docs/embedding.md). */
export interface Host {
  launchText?: string;
  /** Calls the app. Fails with the message "not implemented" if the app has no handler for the call. */
  call(channel: string, method: string, argument: unknown): Promise<unknown>;
  /** The app's credential store. If the app has none, the module uses its own. */
  credentials?: CredentialStore;
  /** Receives calls from the app. The module sets this function. */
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
