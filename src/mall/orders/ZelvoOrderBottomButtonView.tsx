import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import type { MaterialOrderDetailModel } from './MaterialOrderDetailModel';
import type { OrderStatusType } from './MaterialOrderModel';
import { OrderRequest } from './OrderRequest';

interface ZelvoOrderBottomButtonViewProps {
  order: MaterialOrderDetailModel;
  type: OrderStatusType;
}

/** The button for confirming that an order has arrived or, after that, for writing a review. */
export function ZelvoOrderBottomButtonView({ order, type }: ZelvoOrderBottomButtonViewProps) {
  if (type === 'shipped') return <Bar text={S.tradeitem_receive} onTap={() => confirmReceipt(order)} />;
  // A review needs a product, so there is no button for an order without products.
  if (type === 'unevaluate' && order.goods?.length)
    return <Bar text="评价晒单" onTap={() => evaluate(order)} />;
  return null;
}

async function confirmReceipt({ order_id }: MaterialOrderDetailModel) {
  const isDone = await new OrderRequest().confirm(String(order_id));
  if (isDone) ZelvoBaseApp.showAndDismiss('normal', '收货成功');
}

function evaluate({ goods, order_id }: MaterialOrderDetailModel) {
  pageStack.push(<pages.PublishComment goodsId={goods?.[0]?.goods_id} orderId={order_id} />);
}

function Bar({ text, onTap }: { text: string; onTap: () => void }) {
  return (
    <div class="bg-WhiteColor">
      <div class="flex h-[50px] items-center justify-end px-2.5">
        <ZelvoButton
          class="h-9 min-w-24 px-4 text-sm text-white"
          delegate={ZelvoRadiusButtonDelegate({ color: 'var(--color-ValueOrangeColor)' })}
          onTap={onTap}
        >
          {text}
        </ZelvoButton>
      </div>
    </div>
  );
}
