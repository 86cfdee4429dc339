/** Code for a place that stays empty without it: asked for every few seconds, as long as somebody is there to see it. */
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
