export type Release = () => void;

/** The longest delay (ms) of a browser's timer. With a longer one, it would fire immediately. */
const longest = 2 ** 31 - 1;

/** Timers, listeners and sockets that end together, for example with a view. */
export class Lifetime {
  private releases = new Set<Release>();
  ended = false;

  /** Calls `release` when this lifetime ends, or earlier if the returned function is called. */
  own(release: Release): Release {
    if (this.ended) {
      release();
      return release;
    }
    const once = () => {
      if (this.releases.delete(once)) release();
    };
    this.releases.add(once);
    return once;
  }

  after(ms: number, action: () => void): Release {
    const part = Math.min(ms, longest);
    const timer = setTimeout(() => {
      stop();
      if (ms > part) stop = this.after(ms - part, action);
      else action();
    }, part);
    let stop = this.own(() => clearTimeout(timer));
    return () => stop();
  }

  every(ms: number, action: () => void): Release {
    const timer = setInterval(action, ms);
    return this.own(() => clearInterval(timer));
  }

  end() {
    this.ended = true;
    for (const release of [...this.releases]) release();
  }
}
