export interface Edit {
  text: string;
  caret: number;
}

/** Turns what an edit, a paste included, would make of a field into what the field takes. */
export type Formatter = (before: Edit, after: Edit) => Edit;

/** Keeps the characters that `wanted` matches: `allow(/[0-9.]/)`. */
export function allow(wanted: RegExp): Formatter {
  const keep = (text: string) => [...text].filter((character) => wanted.test(character)).join('');
  return (_before, { text, caret }) => ({ text: keep(text), caret: keep(text.slice(0, caret)).length });
}

export const digitsOnly = allow(/[0-9]/);

/** Of what was typed or pasted at the caret, only as much goes in as there is room for. */
export function maxLength(length: number): Formatter {
  return (_before, { text, caret }) => {
    const excess = text.length - length;
    if (excess <= 0) return { text, caret };
    // Half of a character that takes two places would show as a box.
    const head = text.slice(0, Math.max(0, caret - excess)).replace(/[\uD800-\uDBFF]$/, '');
    return { text: (head + text.slice(caret)).slice(0, length), caret: head.length };
  };
}
