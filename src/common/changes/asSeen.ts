/** A record or a list. */
export interface Shown {
  state: string;
  refresh(): Promise<void>;
}

/**
 * For `stands`: whether something is still as the shopper sees it at the tap. Only what is being loaded, or couldn't be
 * had the last time, is in doubt.
 */
export function asSeen(shown: Shown, value: () => unknown) {
  const seen = value();
  return async () => {
    if (['idle', 'loading', 'failed'].includes(shown.state)) await shown.refresh();
    return shown.state !== 'failed' && value() === seen;
  };
}
