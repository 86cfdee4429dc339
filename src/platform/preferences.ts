/** Values that `localStorage` has refused, because it is full or switched off. They last until the module closes. */
const unstored = new Map<string, string[]>();

/** The store for lists of texts that are kept between starts. Nothing secret or personal belongs here. */
export const preferences = {
  read(key: string): string[] {
    const texts = unstored.get(key);
    if (texts) return texts;
    try {
      const list: unknown = JSON.parse(localStorage.getItem(key) ?? '[]');
      return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
    } catch {
      return [];
    }
  },

  write(key: string, texts: string[]) {
    unstored.delete(key);
    try {
      localStorage.setItem(key, JSON.stringify(texts));
    } catch {
      unstored.set(key, texts);
    }
  },

  remove(key: string) {
    unstored.delete(key);
    try {
      localStorage.removeItem(key);
    } catch {}
  },
};
