/** The range of characters that stand for pairs. They take two bytes each, and no text of the module contains them. */
const first = 0x100;
const last = 0x7ff;

/** Returns the most frequent pairs that have no character in common, so that they can be replaced in one pass. */
function mostCommon(texts: string[]): string[] {
  const counts = new Map<string, number>();
  for (const text of texts) {
    for (let at = 0; at + 1 < text.length; at++) {
      const pair = text.slice(at, at + 2);
      counts.set(pair, (counts.get(pair) ?? 0) + 1);
    }
  }
  const worthIt = [...counts].filter(([, count]) => count > 3).sort(([, one], [, other]) => other - one);
  const taken = new Set<string>();
  return worthIt
    .filter(([, count]) => count > 0.7 * worthIt[0]![1])
    .map(([pair]) => pair)
    .filter((pair) => {
      const isFree = ![...pair].some((letter) => taken.has(letter));
      if (isFree) for (const letter of pair) taken.add(letter);
      return isFree;
    });
}

/**
 * Shortens texts that have much in common, by replacing pairs of characters with single ones again and again. If the
 * prerendered pages weren't squeezed, every start would take a sixth longer.
 */
export function squeeze(texts: string[]) {
  if (texts.some((text) => /[\u0100-\u07ff]/.test(text)))
    throw new Error('A text holds a letter that stands for a pair');
  const pairs: string[] = [];
  for (;;) {
    const found = mostCommon(texts).slice(0, last + 1 - first - pairs.length);
    if (!found.length) return { pairs: pairs.join(''), texts };
    const letters = new Map(
      found.map((pair, index) => [pair, String.fromCharCode(first + pairs.length + index)]),
    );
    pairs.push(...found);
    texts = texts.map((text) => {
      let shorter = '';
      for (let at = 0; at < text.length; at++) {
        const letter = letters.get(text.slice(at, at + 2));
        shorter += letter ?? text[at];
        if (letter) at++;
      }
      return shorter;
    });
  }
}

/** Returns a function that restores squeezed texts. It runs in the page, so it can't use anything else in this file. */
export function unsqueeze(pairs: string) {
  const words: string[] = Array(pairs.length / 2);
  const word = (letter: number): string => {
    const place = letter - 0x100;
    if (place < 0 || place >= words.length) return String.fromCharCode(letter);
    words[place] ??= word(pairs.charCodeAt(2 * place)) + word(pairs.charCodeAt(2 * place + 1));
    return words[place];
  };
  return (text: string) => {
    let whole = '';
    for (let at = 0; at < text.length; at++) whole += word(text.charCodeAt(at));
    return whole;
  };
}
