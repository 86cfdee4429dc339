/** Does the same as `AbortSignal.timeout`, which older web views don't have. */
export function timeout(ms: number) {
  const stop = new AbortController();
  setTimeout(() => stop.abort(), ms);
  return stop.signal;
}
