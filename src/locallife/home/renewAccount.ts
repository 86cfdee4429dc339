import { doubtLogin } from '@/common/doubtLogin';
import { loadUserIndex } from '../common/loadUserIndex';

/** Asks for the account that the home page shows. Who learns there that his login has expired can sign in again. */
export async function renewAccount() {
  if (!(await loadUserIndex())) await doubtLogin();
}
