import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { SplitLineWidget } from '../common/SplitLineWidget';
import type { BarterOrderDetailModel } from '../models/BarterOrderDetailModel';
import { sellerProgress, starterProgress } from './orderSteps';

interface OrderPartProps {
  order: BarterOrderDetailModel;
}

/** Returns two addresses: first the shopper's own, then the other side's. */
const addressesOf = ({ seller, address, user_address_list }: BarterOrderDetailModel) =>
  seller ? [address, user_address_list] : [user_address_list, address];

/** A banner that shows the other side's progress in the exchange. */
export function OrderBanner({ order }: OrderPartProps) {
  const progress = order.seller ? starterProgress(order) : sellerProgress(order);
  return (
    <div class="relative flex min-h-[100px] items-center gap-2.5 bg-[#e8393a] px-5 py-3 text-white">
      <AssetImage src={R.assetsImagesIconZupoBejing} fit="cover" class="absolute inset-0 size-full" />
      <AssetImage src={R.assetsImagesIconZupoShijiani} class="relative size-6" />
      <div class="relative">
        <div class="text-base font-bold">
          {/* The label for the payment status doesn't mention who pays, so "buyer" is added here. */}
          {progress.endsWith('支付') && '买家'}
          {progress}
        </div>
        <div class="mt-1 text-xs">2小时内未回复订单将自动关闭</div>
      </div>
    </div>
  );
}

export function OwnAddress({ order }: OrderPartProps) {
  const [own] = addressesOf(order);
  return (
    <div class="bg-WhiteColor px-[19px] py-3">
      <div class="flex flex-wrap items-center gap-x-2.5 text-sm text-TextBlackColor">
        <span>{own?.name}</span>
        <span>{own?.mobile}</span>
        <span class="rounded-xs bg-barter px-1 text-[10px] text-white">默认</span>
      </div>
      <div class="mt-1.5 line-clamp-2 text-xs text-TextHintColor">{own?.detailed}</div>
    </div>
  );
}

export function OrderInformation({ order }: OrderPartProps) {
  const [, other] = addressesOf(order);
  const lines = [
    ['订单编号：', order.order_sn ?? ''],
    ...[
      ['创建时间：', order.time],
      ['发货时间：', order.deliver_time],
      ['收货时间：', order.operation_time],
    ].filter(([, value]) => value),
  ];
  return (
    <div class="bg-WhiteColor py-3 text-xs text-TextHintColor">
      {(other?.name || other?.mobile || other?.detailed) && (
        <>
          <div class="px-[19px] pb-3">
            <div class="text-sm text-TextBlackColor">
              对方地址：{other.name} {other.mobile}
            </div>
            <div class="mt-1.5 line-clamp-2">{other.detailed}</div>
          </div>
          <SplitLineWidget />
        </>
      )}
      {lines.map(([label, value]) => (
        <div key={label} class="mt-2 line-clamp-2 px-[19px] wrap-anywhere">
          {label}
          {value}
        </div>
      ))}
    </div>
  );
}
