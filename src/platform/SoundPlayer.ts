export type SoundState = 'playing' | 'paused' | 'stopped' | 'completed';

const silence = 'data:audio/wav;base64,UklGRiYAAABXQVZFZm10IBAAAAABAAEAQB8AAIA+AAACABAAZGF0YQIAAAAAAA==';

/** So long a sound may stand still, be it on its way or interrupted, before it counts as over. */
const stallTimeout = 10_000;

/**
 * Plays one sound at a time. Browsers refuse sound that no touch has asked for, but an element that has played
 * once inside a touch may play again at any time: so the player makes one element and starts it at the first touch.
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

  /** Takes the place of a sound that is playing. One that can't be played counts as completed. */
  play(address: string) {
    this.audio.src = address;
    this.enter('playing');
    this.wait();
    this.audio.play().catch((error: Error) => {
      if (error.name !== 'AbortError') this.enter('completed'); // aborted by the next sound
    });
  }

  /** Stops for good and frees the element. */
  release() {
    this.touched.abort();
    this.enter('stopped');
    this.onState = () => {};
    this.unload();
  }

  /** One sound that never comes must not keep the next ones from being heard. */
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
