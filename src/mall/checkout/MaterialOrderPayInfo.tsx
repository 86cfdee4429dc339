import type { ComponentChildren } from 'preact';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoText } from '@/kit/ZelvoText';
import { realText } from '@/models/json';
import { FormField } from '@/toolkit/FormField';
import type { SubmitMaterialOrderDataManager } from './SubmitMaterialOrderDataManager';

/**
 * Shows the price of the products, the shipping fee and the total, and how much of the total is paid from the balance
 * and how much with WeChat. Also contains the field for the payment password.
 */
export function MaterialOrderPayInfo({ order }: { order: SubmitMaterialOrderDataManager }) {
  const { preview, total, balance } = order;
  return (
    <>
      <PayInfoItem title="商品金额">{preview.cart_goods_list?.order_total_formated}</PayInfoItem>
      <PayInfoItem title="运费">￥{realText(order.totalShippingFee)}</PayInfoItem>
      <PayInfoItem title="合计金额">￥{total.toFixed(2)}</PayInfoItem>
      <PayInfoItem title="消费金支付" subtitle={`我的消费金${preview.user_money ?? ''}`}>
        {total >= balance ? (preview.user_money ?? '0') : total.toFixed(2)}
      </PayInfoItem>
      <label>
        <PayInfoItem title="消费金支付密码">
          <FormField
            class="h-12 text-right text-ellipsis text-TextBlackColor"
            hint="请输入消费金支付密码"
            isPassword
            onChange={(text) => {
              order.password = text;
            }}
          />
        </PayInfoItem>
      </label>
      <PayInfoItem title="微信支付" leadsOn>
        <b>￥{order.amountToPay}</b>
      </PayInfoItem>
    </>
  );
}

interface PayInfoItemProps {
  title: string;
  subtitle?: string;
  leadsOn?: boolean;
  children?: ComponentChildren;
}

function PayInfoItem({ title, subtitle, leadsOn, children }: PayInfoItemProps) {
  return (
    <ZelvoCardShapedContainer class="mt-2">
      <ZelvoRow
        class={`h-12 gap-2 pl-[15px] text-sm ${leadsOn ? '' : 'pr-[15px]'}`}
        isShowRightArrow={leadsOn}
      >
        <ZelvoText class="shrink-0" textColorType="title" fontSize={14}>
          {title}
        </ZelvoText>
        <ZelvoText class="min-w-0" textColorType="description" fontSize={12} maxLines={1}>
          {subtitle}
        </ZelvoText>
        <div data-pay-info={title} class="grow text-right text-TextRedColor">
          {children}
        </div>
      </ZelvoRow>
    </ZelvoCardShapedContainer>
  );
}
