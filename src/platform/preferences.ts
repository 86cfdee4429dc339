/** Lists of texts that outlive the module. Nothing secret or personal belongs here. */
export const preferences = {
  read(key: string): string[] {
    try {
      const list: unknown = JSON.parse(localStorage.getItem(key) ?? '[]');
      return Array.isArray(list) ? list.filter((entry) => typeof entry === 'string') : [];
    } catch {
      return [];
    }
  },

  write(key: string, texts: string[]) {
    try {
      localStorage.setItem(key, JSON.stringify(texts));
    } catch {
      // Full, or switched off in this web view: then the list lasts as long as the page that holds it.
    }
  },

  remove(key: string) {
    try {
      localStorage.removeItem(key);
    } catch {}
  },
};
