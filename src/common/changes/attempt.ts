import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { stayFor } from '@/core/toSend';
import { doubleTapTime, tapCount } from '@/toolkit/taps';
import { type Telling, tellFailure } from '../ask';
import { ZelvoBaseApp } from '../ZelvoBaseApp';

interface Attempt {
  fingerprint: string;
  /** The value of `tapCount()` when the attempt started. */
  tap: number;
  /** Time (ms) when the attempt started. Once the attempt has ended, this is the time when it ended. */
  time: number;
  /** True once the mall has accepted this attempt, or an earlier attempt with the same data. */
  isDone?: boolean;
  giveUp: () => void;
}

/** The latest attempt for each endpoint. */
const attempts = new Map<string, Attempt>();

/**
 * Sends a request that the shopper repeats until it works, such as a login. A new attempt is sent immediately, and the
 * result of the previous attempt is ignored.
 *
 * There is one exception: if both attempts contain the same data, it is enough if one of them succeeds. For example, an
 * SMS code works only once, so the mall refuses the second attempt.
 *
 * Returns the request after a success. After a failure, shows a toast and returns undefined.
 */
export async function attempt<R extends ZelvoBaseRequest>(
  request: R,
  telling: Telling = {},
): Promise<R | undefined> {
  const { endpoint, fingerprint } = request;
  const before = attempts.get(endpoint);
  if (before?.fingerprint === fingerprint && isDoubleTap(before)) return undefined;
  before?.giveUp();
  let giveUp = () => {};
  const givenUp = new Promise<void>((resolve) => (giveUp = resolve));
  const own: Attempt = { fingerprint, tap: tapCount(), time: performance.now(), giveUp };
  attempts.set(endpoint, own);
  const answer = request.handle();
  await ZelvoBaseApp.whileLoading(stayFor(Promise.race([answer, givenUp])));
  await answer;
  const latest = attempts.get(endpoint)!;
  const counts = latest === own || (latest.fingerprint === fingerprint && request.isSuccess());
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

/**
 * Returns whether the current tap is the second tap of a double tap. Returns false if the shopper has tapped something
 * else in between, such as the loading layer.
 */
const isDoubleTap = ({ tap, time }: Attempt) =>
  tapCount() - tap < 2 && performance.now() - time < doubleTapTime;
