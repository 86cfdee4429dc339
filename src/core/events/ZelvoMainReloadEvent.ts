/** Asks the root to take a changed launch object into use. */
export class ZelvoMainReloadEvent {
  constructor(readonly map?: Record<string, unknown>) {}
}
