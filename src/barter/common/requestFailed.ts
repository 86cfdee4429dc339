import type { Telling } from '@/common/ask';

/** Most of the edition's pages don't pass on the mall's own words. */
export const requestFailed: Telling = { toast: 'error', failure: '请求失败' };
