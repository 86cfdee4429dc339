import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { cents, centsText } from '../common/cents';
import type { BusinessOrderDetailModel } from '../models/BusinessOrderDetailModel';

interface DiscountCardQRCodeViewProps {
  order: BusinessOrderDetailModel['data'];
  isUsed: boolean;
}

/** A voucher with its QR code. Below the code is a number that the merchant can type in instead. */
export function DiscountCardQRCodeView({ order, isUsed }: DiscountCardQRCodeViewProps) {
  const {
    goods_thumb,
    rz_shopName,
    goods_name,
    goods_price,
    goods_number = 0,
    img_url,
    point_sn = '0',
  } = order ?? {};
  return (
    <>
      <div class="flex gap-2.5">
        <ZelvoCacheNetImageView url={goods_thumb} fit="fill" class="size-20 rounded-[5px]" />
        <div class="flex min-h-20 min-w-0 grow flex-col">
          <ZelvoText textColorType="description" fontSize={12} maxLines={2}>
            {rz_shopName}
          </ZelvoText>
          <ZelvoText textColorType="title" fontSize={16} maxLines={2}>
            {goods_name}
          </ZelvoText>
          <div class="mt-auto text-lg font-bold text-voucher">
            ￥{centsText(cents(goods_price) * goods_number)}
          </div>
        </div>
        <div class="shrink-0 self-center text-sm font-bold text-TextBlackColor">X {goods_number}</div>
      </div>
      <div class="relative mx-auto mt-12 mb-[15px] size-40">
        <ZelvoCacheNetImageView url={img_url} class="size-full" />
        {isUsed && (
          <div
            role="status"
            class="absolute inset-0 flex flex-col items-center justify-center gap-[17.5px] bg-black/60 text-xs text-white"
          >
            <AssetImage src={R.assetsImagesOrluneCancleIcon} class="size-[30px]" />
            二维码已使用
          </div>
        )}
      </div>
      <div class="my-[5px] bg-CommonBGColor text-center text-[22px] leading-[30px] font-bold text-TextBlackColor">
        {point_sn}
      </div>
      <div class="mt-[15px] mb-[60px] text-center text-[11px]">请向商家出示二维码或核销码使用</div>
    </>
  );
}
