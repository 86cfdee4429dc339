import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { CheckoutBar } from './CheckoutBar';

/**
 * What native apps still find under "submit_order". It knows no way of buying, so nothing can be ordered here;
 * orders are confirmed on `MaterialGoodsOrderCreatePage`.
 */
export function ZelvoSubmitOrderPage() {
  return (
    <ZelvoScaffold
      class="bg-CommonBGColor"
      appBar={<ZelvoAppBar titleString={S.fill_order} />}
      body={
        <div class="absolute inset-x-0 bottom-0">
          <CheckoutBar
            amount={ZelvoPriceUtil.getPriceWithDouble(0, { unitFirst: S.amount_unit })}
            submitText={S.submit_order_goodscount('0')}
            onSubmit={() => ZelvoBaseApp.showAndDismiss('error', '未选择购买方式')}
          />
        </div>
      }
    />
  );
}
