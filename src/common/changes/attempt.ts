import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { doubleTapTime, tapCount } from '@/toolkit/taps';
import { type Telling, tellFailure } from '../ask';

interface Attempt {
  fingerprint: string;
  /** `tapCount()` at the start. */
  tap: number;
  /** Time (ms) of the start; once the attempt has ended, time of the end. */
  time: number;
  /** True once the mall has accepted this attempt, or an earlier one with the same data. */
  isDone?: boolean;
  giveUp: () => void;
}

/** The latest attempt at each endpoint. */
const attempts = new Map<string, Attempt>();

/**
 * Sends something that the shopper repeats until it works, such as a login. A new attempt is sent immediately, and the
 * result of the previous one is ignored. There is one exception: if both have the same data, a success of the previous
 * one still counts. For example, an SMS code works only once, so the mall refuses the second attempt.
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
 * Returns whether another tap is a double tap. If the shopper has tapped the loading layer away in between, it isn't.
 */
const isDoubleTap = ({ tap, time }: Attempt) =>
  tapCount() - tap < 2 && performance.now() - time < doubleTapTime;
