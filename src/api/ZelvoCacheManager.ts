import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { isObject, jsonText, parseJson } from '@/models/json';
import type { HttpCall, HttpResponse } from './zelvoRequest';

interface Row {
  cacheRes: string;
  saveTime: number;
  cacheUrl: string;
  cacheApiVersion: string;
}

const database = async () =>
  (await import('@/platform/sqlite')).openDatabase('zelvo_http.db', {
    version: 1,
    onCreate: (statements) =>
      statements.run(
        'CREATE TABLE HttpTable (cacheKey TEXT PRIMARY KEY,cacheName TEXT,cacheRes TEXT,saveTime INTEGER,cacheUrl TEXT,cacheApiVersion TEXT)',
      ),
  });

const now = () => Math.floor(Date.now() / 1000);

/** The cached response to a request. Database errors are ignored, because the caller can send the request instead. */
export class ZelvoCacheManager {
  private readonly cacheKey: string;
  private readonly cacheUrl: string;
  private readonly apiVersion: string;

  constructor(
    private readonly cacheName: string,
    { url, header, data }: HttpCall,
  ) {
    this.cacheKey = `post:${cacheName}:${bytesToHex(md5(utf8ToBytes(jsonText(data))))}`;
    this.cacheUrl = url.split('?url=')[0]!;
    this.apiVersion = header['api-version'] ?? '';
  }

  /**
   * Returns the cached response if it is at most `lifetime` seconds old and came from the same server and API version.
   */
  async read(lifetime: number): Promise<HttpResponse | undefined> {
    try {
      const db = await database();
      const [row] = await db.rows<Row>('SELECT * FROM HttpTable WHERE cacheKey = ?', [this.cacheKey]);
      if (!row || row.cacheUrl !== this.cacheUrl || row.cacheApiVersion !== this.apiVersion) return undefined;
      // The difference is negative if the phone's clock has been set back.
      if (Math.abs(now() - row.saveTime) > lifetime) return undefined;
      const data = await parseJson(row.cacheRes);
      return isObject(data) ? { statusCode: 200, data } : undefined;
    } catch {
      return undefined;
    }
  }

  async write({ data }: HttpResponse) {
    try {
      const db = await database();
      const row = [this.cacheKey, this.cacheName, jsonText(data), now(), this.cacheUrl, this.apiVersion];
      await db.run('REPLACE INTO HttpTable VALUES (?, ?, ?, ?, ?, ?)', row);
    } catch {}
  }

  /** Deletes all responses that are cached under this name, regardless of the request parameters. */
  static async deleteCacheByName(cacheName: string) {
    try {
      await (await database()).run('DELETE FROM HttpTable WHERE cacheName = ?', [cacheName]);
    } catch {}
  }
}
