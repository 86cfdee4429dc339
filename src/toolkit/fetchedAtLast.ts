/**
 * Loads code. After a failure, retries every 3 seconds until the code has loaded or `isWanted` returns false. Use this
 * for parts of a page that stay empty until their code has loaded.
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
