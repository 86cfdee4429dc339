export type Release = () => void;

/** The longest delay (ms) that a browser's timer supports. With a longer delay, the timer would fire immediately. */
const longest = 2 ** 31 - 1;

/** A group of timers, listeners and sockets that stop together, for example when a view is unmounted. */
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
