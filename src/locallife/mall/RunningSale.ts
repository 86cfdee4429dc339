import { askFor, silently } from '@/common/ask';
import { OLSeckillRequest } from './OLSeckillRequest';
import { type OLSeckillGoodsModel, OLSeckillTimeLineModel, type SeckillTimeModel } from './seckillModels';

/** A flash sale, with all its time slots and the products in the current slot. */
export interface RunningSale {
  id?: string;
  times: SeckillTimeModel[];
  goods: OLSeckillGoodsModel[];
}

export const isRunning = ({ title }: SeckillTimeModel) => title === '进行中';

export async function loadRunningSale(): Promise<RunningSale | undefined> {
  const timeLine = await askFor(OLSeckillTimeLineModel, 'seckill/data/time', { type: 0 }, silently);
  if (!timeLine) return undefined;
  const { seckill_id: id, data: times = [] } = timeLine;
  const running = times.findLast(isRunning);
  const goods = await new OLSeckillRequest({
    type: 1,
    sec_id: id ?? '0',
    tb_id: running?.tb_id?.toString(),
  }).getPage(1);
  return goods && { id, times, goods: goods.items };
}
