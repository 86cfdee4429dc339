import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { AssetImage } from '@/toolkit/AssetImage';
import type { PaymentModel } from './PaymentModel';

const pictures: Record<string, string> = {
  pay_alipay: 'icon_qorbix_pay_alipay',
  pay_wxpay: 'icon_qorbixpay_wxpay',
};

/** Shows the logo of a payment method, or an empty space of the same size if there is no logo. */
export function PaymentImage({ method, class: size }: { method?: PaymentModel; class: string }) {
  const picture = method && pictures[method.pay_code];
  return picture ? (
    <AssetImage src={ZelvoThemeAssets.usePictures(picture)} class={size} />
  ) : (
    <div class={`shrink-0 ${size}`} />
  );
}
