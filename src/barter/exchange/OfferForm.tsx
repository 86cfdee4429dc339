import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { UsNumberTextInputFormatter } from '@/kit/UsNumberTextInputFormatter';
import { realText } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { FormField } from '@/toolkit/FormField';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { SplitLineWidget } from '../common/SplitLineWidget';
import { SwappedGoods, SwapTitle } from '../common/SwappedGoods';
import { TessorUtils } from '../common/TessorUtils';
import type { X } from '../models/BarterGoodsMyGoodsModel';
import type { ExchangeOffer } from './ExchangeOffer';

interface OfferFormProps {
  offer: ExchangeOffer;
  /** The price of the goods that the shopper wants, in value units. */
  wantedPrice: string;
  /** Called when the shopper taps the checkbox for offering their own goods. */
  onGoodsTap: () => void;
}

/** The fields for the shopper's offer: their own goods, value units or both. */
export const OfferForm = view(() => new OfferFormState());

class OfferFormState extends ViewState<OfferFormProps> {
  private changeNumber(by: 1 | -1) {
    const { offer } = this.props;
    const number = offer.userGoodsNum + by;
    if (number > offer.stock) ZelvoBaseApp.showAppToast('error', '超出持有最大库存');
    else if (number > 0) this.setState(() => (offer.userGoodsNum = number));
  }

  build() {
    const { offer, onGoodsTap } = this.props;
    const toggleUnits = () => this.setState(() => (offer.isTessorBarter = !offer.isTessorBarter));
    return (
      <div class="bg-WhiteColor">
        <SwapTitle text="换出">
          <div class="flex flex-wrap gap-[5px] py-1">
            <Toggle label="商品易物" on={!!offer.userGoods} onTap={onGoodsTap} />
            <Toggle label="衡值豆易物" on={offer.isTessorBarter} onTap={toggleUnits} />
          </div>
        </SwapTitle>
        {offer.isTessorBarter && this.valueUnits()}
        {offer.userGoods && this.goods(offer.userGoods)}
      </div>
    );
  }

  private valueUnits() {
    const { offer, wantedPrice } = this.props;
    return (
      <>
        <SplitLineWidget />
        <label class="flex items-center gap-2.5 px-[19px] text-sm text-TextBlackColor">
          <span class="shrink-0">衡值豆</span>
          <FormField
            class="h-[50px] text-base"
            controller={offer.shieldNum}
            formatters={[UsNumberTextInputFormatter]}
            keyboard="decimal"
            hint={wantedPrice && `对方标价${wantedPrice}`}
          />
        </label>
      </>
    );
  }

  private goods({ goods_img, title, shield_price = '0.00' }: X) {
    const { userGoodsNum } = this.props.offer;
    return (
      <>
        <SplitLineWidget />
        <SwappedGoods picture={goods_img?.[0]} name={title} price={shield_price}>
          <div class="flex items-center text-TextBlackColor">
            <Step
              label="减少"
              picture={R.assetsImagesIconZupoJianuqkeyt}
              onTap={() => this.changeNumber(-1)}
            />
            <span class="min-w-6 text-center text-[13px]">{userGoodsNum}</span>
            <Step label="增加" picture={R.assetsImagesIconZupoJianiquq} onTap={() => this.changeNumber(1)} />
          </div>
        </SwappedGoods>
        <SplitLineWidget />
        <div class="px-[19px] py-2.5 text-right text-sm text-TextBlackColor">
          共{userGoodsNum}件商品 总衡值豆：
          <span class="text-barter">{realText(TessorUtils.times(shield_price, userGoodsNum))}</span>
        </div>
      </>
    );
  }
}

const Toggle = ({ label, on, onTap }: { label: string; on: boolean; onTap: () => void }) => (
  <Tappable
    role="checkbox"
    aria-checked={on}
    class="flex items-center gap-[3px] rounded-[5px] border border-barter px-3.5 py-[5px] text-[13px] text-barter aria-checked:bg-barter aria-checked:text-white"
    onTap={() => onTap()}
  >
    {on && <AssetImage src={R.assetsImagesIconZupoXiiaiduid} class="h-[6.5px] w-[9.5px]" />}
    {label}
  </Tappable>
);

const Step = ({ label, picture, onTap }: { label: string; picture: string; onTap: () => void }) => (
  // The `after:` classes make the tap area larger than the picture.
  <Tappable aria-label={label} class="relative after:absolute after:-inset-2.5" onTap={() => onTap()}>
    <AssetImage src={picture} class="size-[18.5px]" />
  </Tappable>
);
