import { redact } from './redact';

const pieceLength = 900;

/** The debug log. The launch object turns it off with `"debug": false`. */
export const ZelvoPrint = {
  isDebug: true,

  log(value: unknown) {
    if (!ZelvoPrint.isDebug) return;
    const text = typeof value === 'object' ? redact(value) : String(value);
    // Device consoles cut long lines.
    for (let start = 0; start === 0 || start < text.length; start += pieceLength) {
      console.log(text.slice(start, start + pieceLength));
    }
  },
};
