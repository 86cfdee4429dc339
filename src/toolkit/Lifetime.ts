export type Release = () => void;

/** A browser's timer that should wait longer (ms) ends at once. */
const longest = 2 ** 31 - 1;

/** Everything that must end together: timers, listeners, sockets. */
export class Lifetime {
  private releases = new Set<Release>();
  ended = false;

  /** Keeps `release` for the end; the result ends that one thing earlier. */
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
