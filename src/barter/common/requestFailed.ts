import type { Telling } from '@/common/ask';

/**
 * Options for requests. After a failure, a toast shows this text instead of the mall's own message. Most pages of the
 * barter edition use these options.
 */
export const requestFailed: Telling = { toast: 'error', failure: '请求失败' };
