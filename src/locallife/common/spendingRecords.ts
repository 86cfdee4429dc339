import { Results } from '@/common/changes/Results';
import { loadUserIndex } from './loadUserIndex';
import { openWallet } from './openWallet';

/** Shows what became of a payment or a withdrawal whose answer got lost. */
export const spendingRecords = new Results('查看记录', () => {
  loadUserIndex({ quiet: true });
  openWallet(2);
});
