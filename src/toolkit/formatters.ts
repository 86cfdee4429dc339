export interface Edit {
  text: string;
  caret: number;
}

/**
 * Corrects typed or pasted text. Takes a field's content before and after the edit, and returns the corrected content.
 */
export type Formatter = (before: Edit, after: Edit) => Edit;

/** Returns a formatter that keeps only the characters that match `wanted`, as in `allow(/[0-9.]/)`. */
export function allow(wanted: RegExp): Formatter {
  const keep = (text: string) => [...text].filter((character) => wanted.test(character)).join('');
  return (_before, { text, caret }) => ({ text: keep(text), caret: keep(text.slice(0, caret)).length });
}

export const digitsOnly = allow(/[0-9]/);

/** Returns a formatter that limits a field's length. It shortens what was typed or pasted, not the existing text. */
export function maxLength(length: number): Formatter {
  return (_before, { text, caret }) => {
    const excess = text.length - length;
    if (excess <= 0) return { text, caret };
    // An emoji counts as two characters. If only the first of them fits, it is removed as well, because half an emoji
    // would appear as a box.
    const head = text.slice(0, Math.max(0, caret - excess)).replace(/[\uD800-\uDBFF]$/, '');
    return { text: (head + text.slice(caret)).slice(0, length), caret: head.length };
  };
}
