/** Letters that stand for a pair of letters. They take two bytes, and no text of the module holds one. */
const first = 0x100;
const last = 0x7ff;

/** The pairs that come most often and have no letter in common: they can be replaced in one go. */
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
 * Shortens texts that have much in common: one letter takes the place of a pair, again and again. With the drawings of
 * all pages as they are, every start would take a sixth longer.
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

/** Reads what `squeeze` wrote. Runs in the page: it knows nothing of this file, and looks up only what is asked for. */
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
