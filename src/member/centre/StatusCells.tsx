import { withLogin } from '@/common/withLogin';
import { R } from '@/kit/R';
import { ZelvoGraphicCombinationCellView } from '@/kit/ZelvoGraphicCombinationCellView';
import type { Order } from '@/models/MineUserInfo';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { CellCard } from './CellCard';
import type { DiscountCardNumModel } from './DiscountCardNumModel';

/** A section with a tile for each state of an order. A tap on a tile opens the shopper's mall orders in that state. */
export const ZelvoMyOrderCellView = ({ order }: { order?: Order }) => (
  <StatusCard
    title="商城订单"
    all={['全部订单', -1]}
    tiles={[
      [S.profile_obligation, 0, R.assetsImagesOrluneMineDaifuk, order?.no_paid_num],
      [S.profile_readyforshipment, 1, R.assetsImagesOrluneMineDaifah, order?.no_deliver_goods],
      [S.profile_forthegoods, 2, R.assetsImagesOrluneMineDaishouh, order?.no_received_num],
      [S.profile_finished, 3, R.assetsImagesOrluneMineYiwanc],
      [S.order_refund, 4, R.assetsImagesOrluneMineTuihuanh, order?.return_num],
    ]}
    open={(type) => pageStack.push(<pages.ZelvoMyOrderListPage map={{ type }} />, { name: 'OrderListPage' })}
  />
);

/** A section with a tile for each state of a voucher. A tap on a tile opens the shopper's vouchers in that state. */
export const MyDiscountCardCellView = ({ cardNumModel }: { cardNumModel?: DiscountCardNumModel }) => (
  <StatusCard
    title="我的提货券"
    all={['全部提货券', 0]}
    tiles={[
      ['待付款', 1, R.assetsImagesOrluneMineDaifuk, cardNumModel?.nopaid],
      ['待使用', 2, R.assetsImagesOrluneMineAwaitUse, cardNumModel?.noused],
      ['待点评', 3, R.assetsImagesOrluneMineComment, cardNumModel?.comment],
      ['已失效', 5, R.assetsImagesOrluneMineYshix],
      ['已完成', 4, R.assetsImagesOrluneMineYiwanc],
    ]}
    open={(type) => pageStack.push(<pages.MyCardList type={type} />)}
  />
);

interface StatusCardProps {
  title: string;
  /** The link to the complete list: its text, and the `type` that is passed to `open`. */
  all: [name: string, type: number];
  tiles: [name: string, type: number, image: string, count?: number][];
  open: (type: number) => void;
}

const StatusCard = ({ title, all: [allName, allType], tiles, open }: StatusCardProps) => (
  <CellCard title={title} more={allName} onMore={() => withLogin(() => open(allType))}>
    <div class="flex py-3 *:flex-1">
      {tiles.map(([name, type, image, count]) => (
        <ZelvoGraphicCombinationCellView
          key={type}
          image={image}
          name={name}
          quantity={count}
          onTap={() => withLogin(() => open(type))}
        />
      ))}
    </div>
  </CellCard>
);
