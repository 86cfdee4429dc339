const underWay = new Set<Promise<unknown>>();

/** Makes a start wait a little for this answer, so that the first picture already holds it. */
export function track<T>(answer: Promise<T>): Promise<T> {
  const settled = answer.catch(() => {});
  underWay.add(settled);
  settled.then(() => underWay.delete(settled));
  return answer;
}

/** Settles when the answers that are under way have come, and those who asked for them have read them. */
export async function answersUnderWay() {
  if (!underWay.size) return;
  await Promise.all(underWay);
  await new Promise((resolve) => setTimeout(resolve));
}
