/** The object that the app puts into the page before the module's script runs (docs/embedding.md). */
export interface Host {
  launchText?: string;
  /** Calls the app. Fails with the message "not implemented" if the app has no handler for the call. */
  call(channel: string, method: string, argument: unknown): Promise<unknown>;
  /** The app's protected store. Without it, the module uses its own. */
  credentials?: CredentialStore;
  /** Takes calls from the app. The module adds this function. */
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
