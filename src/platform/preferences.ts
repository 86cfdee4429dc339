/** Values that `localStorage` couldn't store because it is full or disabled. They are lost when the module closes. */
const unstored = new Map<string, string[]>();

/** Lists of strings that stay on the phone when the module closes. Never store secret or personal data here. */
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
