/**
 * Loads code, and retries every 3 seconds until it succeeds or `isWanted` returns false. For parts of a page that stay
 * empty without that code.
 */
export async function fetchedAtLast<Code>(fetch: () => Promise<Code>, isWanted: () => boolean) {
  while (isWanted()) {
    try {
      return await fetch();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, 3000));
    }
  }
  return undefined;
}
