export interface Edit {
  text: string;
  caret: number;
}

/** Takes a field's content before and after typing or pasting, and returns what the field accepts. */
export type Formatter = (before: Edit, after: Edit) => Edit;

/** Keeps only the characters that match `wanted`: `allow(/[0-9.]/)`. */
export function allow(wanted: RegExp): Formatter {
  const keep = (text: string) => [...text].filter((character) => wanted.test(character)).join('');
  return (_before, { text, caret }) => ({ text: keep(text), caret: keep(text.slice(0, caret)).length });
}

export const digitsOnly = allow(/[0-9]/);

/** Limits the length of a text by shortening what was typed or pasted, not what was there before. */
export function maxLength(length: number): Formatter {
  return (_before, { text, caret }) => {
    const excess = text.length - length;
    if (excess <= 0) return { text, caret };
    // An emoji counts as two characters. Half of it would appear as a box.
    const head = text.slice(0, Math.max(0, caret - excess)).replace(/[\uD800-\uDBFF]$/, '');
    return { text: (head + text.slice(caret)).slice(0, length), caret: head.length };
  };
}
