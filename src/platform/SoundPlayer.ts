export type SoundState = 'playing' | 'paused' | 'stopped' | 'completed';

const silence = 'data:audio/wav;base64,UklGRiYAAABXQVZFZm10IBAAAAABAAEAQB8AAIA+AAACABAAZGF0YQIAAAAAAA==';

/** Timeout (ms) for a sound that has stalled while loading or playing. The sound then counts as completed. */
const stallTimeout = 10_000;

/**
 * Plays one sound at a time. Browsers block sound, except from an audio element that has already played during a tap.
 * So the player uses the same element for all sounds, and plays silence on it at the first tap.
 */
export class SoundPlayer {
  private audio = new Audio();
  private state: SoundState = 'completed';
  private touched = new AbortController();
  private givingUp?: ReturnType<typeof setTimeout>;

  constructor(private onState: (state: SoundState) => void) {
    this.audio.onended = () => this.enter('completed');
    this.audio.onerror = () => this.enter('completed');
    this.audio.onpause = () => {
      if (!this.audio.ended) this.enter('paused');
    };
    this.audio.onprogress = this.audio.ontimeupdate = () => this.wait();
    addEventListener('click', () => this.unlock(), {
      capture: true,
      once: true,
      signal: this.touched.signal,
    });
  }

  /** Plays a sound and stops the current one. If the new sound can't be played, it counts as completed. */
  play(address: string) {
    this.audio.src = address;
    this.enter('playing');
    this.wait();
    this.audio.play().catch((error: Error) => {
      // An `AbortError` means that another sound has replaced this one.
      if (error.name !== 'AbortError') this.enter('completed');
    });
  }

  /** Stops the player for good and releases its audio element. */
  release() {
    this.touched.abort();
    this.enter('stopped');
    this.onState = () => {};
    this.unload();
  }

  /** Restarts the timeout. Without the timeout, a sound that never loads would block all later sounds. */
  private wait() {
    clearTimeout(this.givingUp);
    if (this.state !== 'playing') return;
    this.givingUp = setTimeout(() => {
      this.unload();
      this.enter('completed');
    }, stallTimeout);
  }

  private unload() {
    clearTimeout(this.givingUp);
    this.audio.removeAttribute('src');
    this.audio.load();
  }

  private unlock() {
    if (this.state === 'playing') return;
    this.audio.src = silence;
    this.audio.play().catch(() => {});
  }

  private enter(state: SoundState) {
    if (state === this.state) return;
    this.state = state;
    this.onState(state);
  }
}
