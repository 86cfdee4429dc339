import { Results } from '@/common/changes/Results';
import { openWallet } from './openWallet';

/**
 * Shows what became of a payment or a withdrawal whose answer got lost. `disarm` empties the form: who comes back there
 * must not send the same once more.
 */
export const spendingRecords = (disarm: () => void) =>
  new Results('查看记录', () => {
    disarm();
    openWallet(2);
  });
