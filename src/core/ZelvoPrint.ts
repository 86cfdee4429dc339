import { redact } from './redact';

const pieceLength = 900;

/** The debug log. It is turned off if the launch object contains `"debug": false`. */
export const ZelvoPrint = {
  isDebug: true,

  log(value: unknown) {
    if (!ZelvoPrint.isDebug) return;
    const text = typeof value === 'object' ? redact(value) : String(value);
    // Device consoles truncate long lines, so the text is logged in several parts.
    for (let start = 0; start === 0 || start < text.length; start += pieceLength) {
      console.log(text.slice(start, start + pieceLength));
    }
  },
};
