/** The same action, except that a call does nothing while an earlier one is still under way. */
export function oneAtATime<Values extends unknown[]>(action: (...values: Values) => Promise<unknown>) {
  let busy = false;
  return async (...values: Values) => {
    if (busy) return;
    busy = true;
    try {
      await action(...values);
    } finally {
      busy = false;
    }
  };
}
