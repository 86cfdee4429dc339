import { preferences } from '@/platform/preferences';

const storageKey = 'unsure';
/** Time (ms) for which the phone remembers a submission that got no response: one day. */
const rememberedFor = 86_400_000;

/**
 * Returns the submissions of the last day that got no response. Each is stored as a string with two numbers: a hash
 * that identifies the submission, and the time (ms) when it was sent.
 */
const unanswered = () =>
  preferences.read(storageKey).filter((entry) => Date.now() - Number(entry.split(' ')[1]) < rememberedFor);

/**
 * Remembers a submission that got no response, so that the shopper is asked for confirmation before they submit the
 * same thing again. This is stored on the phone, because the app might restart the module in the meantime.
 */
export class Doubt {
  /** A hash that identifies the submission. The phone stores this hash instead of the submitted data. */
  private hash: string;

  constructor(...submission: unknown[]) {
    const hash = [...String(submission)].reduce((sum, letter) => (sum * 31 + letter.charCodeAt(0)) | 0, 0);
    this.hash = `${hash} `;
  }

  private get others() {
    return unanswered().filter((entry) => !entry.startsWith(this.hash));
  }

  get isOpen() {
    return unanswered().some((entry) => entry.startsWith(this.hash));
  }

  begin() {
    preferences.write(storageKey, [...this.others, this.hash + Date.now()]);
  }

  end() {
    preferences.write(storageKey, this.others);
  }
}
