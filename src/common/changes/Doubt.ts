import { preferences } from '@/platform/preferences';

const place = 'unsure';
/** So long (ms) the phone remembers one. */
const memory = 86_400_000;

/** Each is a mark with its time. */
const notes = () =>
  preferences.read(place).filter((note) => Date.now() - Number(note.split(' ')[1]) < memory);

/**
 * Whether something that was submitted may have been done without an answer. The phone remembers it: the app can close
 * the module before the answer comes, and open it anew.
 */
export class Doubt {
  /** A number that tells submissions apart, and nothing of what they hold. */
  private mark: string;

  constructor(...submission: unknown[]) {
    const mark = [...String(submission)].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0, 0);
    this.mark = `${mark} `;
  }

  private get others() {
    return notes().filter((note) => !note.startsWith(this.mark));
  }

  get isOpen() {
    return notes().some((note) => note.startsWith(this.mark));
  }

  begin() {
    preferences.write(place, [...this.others, this.mark + Date.now()]);
  }

  end() {
    preferences.write(place, this.others);
  }
}
