import type { Level } from '../models/vipModels';

const highestRank = 8;

const amount = (text = '') => Number(text) || 0;

/**
 * Describes the shopper's progress towards a membership level: two texts, and the length of a bar. `userMoney` is the
 * amount that they have spent so far.
 */
export function growthOf({ min_price, rank_id }: Level, userMoney?: string) {
  const [current, target] = [amount(userMoney), amount(min_price)];
  const need = target - current;
  return {
    progress: `成长值：${userMoney ?? 0}/${min_price ?? 0}`,
    advice: need > 0 ? `您还需要消费${need.toFixed(2)}即可成为VIP` : '您已经是澄岚消费通VIP会员',
    /** The progress towards the level, from 0 to 1. */
    share: rank_id === highestRank || need <= 0 ? 1 : Math.max(0, current / target),
  };
}
