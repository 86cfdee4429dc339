const underWay = new Set<Promise<unknown>>();

/** Makes startup wait briefly for this answer, so that the first page is drawn with its data. */
export function awaitAtStartup<T>(answer: Promise<T>): Promise<T> {
  const settled = answer.catch(() => {});
  underWay.add(settled);
  settled.then(() => underWay.delete(settled));
  return answer;
}

/** Settles when all answers passed to `awaitAtStartup` have come and the pages have read them. */
export async function answersUnderWay() {
  if (!underWay.size) return;
  await Promise.all(underWay);
  await new Promise((resolve) => setTimeout(resolve));
}
