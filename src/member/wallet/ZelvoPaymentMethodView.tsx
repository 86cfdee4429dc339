import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { RouteContext } from '@/toolkit/view';
import { PaymentImage } from './PaymentImage';
import type { PaymentModel } from './PaymentModel';

interface ZelvoPaymentMethodViewProps {
  paymentList: PaymentModel[];
  onSucceed: (method: PaymentModel) => void;
}

/** The sheet where the shopper chooses a payment method. */
export const ZelvoPaymentMethodView = ({ paymentList, onSucceed }: ZelvoPaymentMethodViewProps) => (
  <RouteContext.Consumer>
    {(route) => (
      <div class="flex h-[33vh] min-h-60 flex-col bg-WhiteColor text-TextBlackColor">
        <div class="relative shrink-0 border-b border-hairline text-center text-base leading-[50px]">
          {S.recharge_options}
          <Tappable
            class="absolute inset-y-0 right-0 flex items-center px-[15px]"
            aria-label="关闭"
            onTap={() => route?.close()}
          >
            <AssetImage src={ZelvoThemeAssets.usePictures('icon_qorbix_ad_close')} class="size-5" />
          </Tappable>
        </div>
        <ScrollView class="min-h-0 grow" pull={false}>
          {paymentList.map((method) => (
            <Tappable
              key={method.pay_id}
              class="ml-[25px] flex min-h-[50px] items-center gap-2.5 border-b border-hairline text-[15px]"
              onTap={() => {
                onSucceed(method);
                route?.close();
              }}
            >
              <PaymentImage method={method} class="size-[25px]" />
              {method.pay_name}
            </Tappable>
          ))}
          {!paymentList.length && <div class="py-10 text-center text-TextHintColor">{S.no_content_yet}</div>}
        </ScrollView>
      </div>
    )}
  </RouteContext.Consumer>
);
