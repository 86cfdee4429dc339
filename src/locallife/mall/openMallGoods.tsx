import type { Id } from '@/models/json';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';

/** Opens goods that only the mall itself sells. */
export const openMallGoods = (id?: Id) =>
  pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={id} activityType="GENERAL_GOODS" isFromModule />);
