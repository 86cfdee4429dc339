/** What the mall must still hear of before the app takes the module away. */
export const toSend = new Set<Promise<unknown>>();

/** The module stays until this has settled, also when the shopper leaves it meanwhile. */
export async function stayFor<T>(work: Promise<T>): Promise<T> {
  toSend.add(work);
  try {
    return await work;
  } finally {
    toSend.delete(work);
  }
}
