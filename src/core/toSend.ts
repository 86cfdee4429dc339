import { tapCount } from '@/toolkit/taps';

/** What the mall must hear of before the app takes the module away, and how often the shopper had tapped when he set it. */
export const toSend = new Map<Promise<unknown>, number>();

/** The module stays until this has settled, also when the shopper leaves it meanwhile. */
export async function stayFor<T>(work: Promise<T>): Promise<T> {
  toSend.set(work, tapCount());
  try {
    return await work;
  } finally {
    toSend.delete(work);
  }
}
