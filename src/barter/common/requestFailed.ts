import type { Telling } from '@/common/ask';

/**
 * Request options for most pages of the barter edition. After a failure, a toast shows this text instead of the mall's
 * own message.
 */
export const requestFailed: Telling = { toast: 'error', failure: '请求失败' };
