import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { sameWish, tapCount } from '@/toolkit/taps';
import { type Telling, tellFailure } from '../ask';

interface Attempt {
  wish: string;
  /** How often the shopper had tapped by then. */
  tap: number;
  /** When it began or, once it has, ended. */
  time: number;
  /** The mall has done it, or done the same for an earlier tap. */
  isDone?: boolean;
  giveUp: () => void;
}

/** The latest at each endpoint. */
const attempts = new Map<string, Attempt>();

/**
 * For what is tried until it succeeds, like a login: another try goes out at once, and nobody hears any more how the one
 * before has failed. If it was for the same, its success still counts: a code by SMS serves once, so the mall refuses the
 * second try. The request comes back after a success; a failure is told.
 */
export async function attempt<R extends ZelvoBaseRequest>(
  request: R,
  telling: Telling = {},
): Promise<R | undefined> {
  const { endpoint, wish } = request;
  const before = attempts.get(endpoint);
  if (before?.wish === wish && isDoubleTap(before)) return undefined;
  before?.giveUp();
  let giveUp = () => {};
  const givenUp = new Promise<void>((resolve) => (giveUp = resolve));
  const own: Attempt = { wish, tap: tapCount(), time: performance.now(), giveUp };
  attempts.set(endpoint, own);
  const answer = request.handle();
  await ZelvoBaseApp.whileLoading(stayFor(Promise.race([answer, givenUp])));
  await answer;
  const latest = attempts.get(endpoint)!;
  const counts = latest === own || (latest.wish === wish && request.isSuccess());
  if (!counts || latest.isDone) return undefined;
  latest.time = performance.now();
  if (request.isSuccess()) {
    latest.isDone = true;
    latest.giveUp();
    return request;
  }
  tellFailure(request, telling);
  return undefined;
}

/** Who has tapped the loading layer away in between means it. */
const isDoubleTap = ({ tap, time }: Attempt) => tapCount() - tap < 2 && performance.now() - time < sameWish;
