import { preferences } from '@/platform/preferences';

const storageKey = 'unsure';
/** Time (ms) for which the phone remembers a submission that got no response: one day. */
const memory = 86_400_000;

/**
 * Returns the stored notes that are less than a day old. Each note contains the `mark` of a submission and the time
 * (ms) when it was sent.
 */
const notes = () =>
  preferences.read(storageKey).filter((note) => Date.now() - Number(note.split(' ')[1]) < memory);

/**
 * Remembers a submission that got no response, so that the shopper is asked for confirmation before they submit the
 * same thing again. This is stored on the phone, because the app might restart the module in the meantime.
 */
export class Doubt {
  /** A hash that identifies the submission. The phone stores this hash instead of the submitted data. */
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
    preferences.write(storageKey, [...this.others, this.mark + Date.now()]);
  }

  end() {
    preferences.write(storageKey, this.others);
  }
}
