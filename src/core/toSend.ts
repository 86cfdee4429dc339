/** What the mall must still hear of before the app takes the module away. */
export const toSend = new Set<Promise<unknown>>();
