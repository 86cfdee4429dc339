import type { Telling } from '@/common/ask';

/** After a failure, most pages of the barter edition show this text instead of the mall's own message. */
export const requestFailed: Telling = { toast: 'error', failure: '请求失败' };
