import { tapCount } from '@/toolkit/taps';

/**
 * Requests that must be completed before the module closes. The value is the `tapCount()` at the start of the request.
 */
export const toSend = new Map<Promise<unknown>, number>();

/** Keeps the module open until `work` has settled, even if the shopper leaves in the meantime. */
export async function stayFor<T>(work: Promise<T>): Promise<T> {
  toSend.set(work, tapCount());
  try {
    return await work;
  } finally {
    toSend.delete(work);
  }
}
