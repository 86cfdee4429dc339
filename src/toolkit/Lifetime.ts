export type Release = () => void;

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
    const timer = setTimeout(() => {
      stop();
      action();
    }, ms);
    const stop = this.own(() => clearTimeout(timer));
    return stop;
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
