const underWay = new Set<Promise<unknown>>();

/** Makes startup wait briefly for `answer`, so that the first page can be rendered with its data. */
export function awaitAtStartup<T>(answer: Promise<T>): Promise<T> {
  const settled = answer.catch(() => {});
  underWay.add(settled);
  settled.then(() => underWay.delete(settled));
  return answer;
}

/** Waits until all promises passed to `awaitAtStartup` have settled and the pages have used the results. */
export async function answersUnderWay() {
  if (!underWay.size) return;
  await Promise.all(underWay);
  await new Promise((resolve) => setTimeout(resolve));
}
