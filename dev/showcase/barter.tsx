import { GoodsItemWideWidget } from '@/barter/common/GoodsItemWideWidget';
import { LogoAppBar } from '@/barter/common/LogoAppBar';
import { RoundColorBtnWidget } from '@/barter/common/RoundColorBtnWidget';
import { SplitLineWidget } from '@/barter/common/SplitLineWidget';
import { TessorUtils } from '@/barter/common/TessorUtils';
import { TessorWidget } from '@/barter/common/TessorWidget';
import { RoundButtonWidget } from '@/kit/RoundButtonWidget';
import { Section, ShowcasePage } from '../ShowcasePage';

/** The components of the barter edition. */
export default function Barter() {
  return (
    <ShowcasePage title="易物">
      <LogoAppBar />
      <Section title="衡值豆">
        <div class="flex items-baseline gap-6 p-3">
          {['128.50', '99', '12.5'].map((amount, index) => (
            <TessorWidget key={amount} {...TessorUtils.calcTessor(amount)} showIcon={index > 0} />
          ))}
        </div>
      </Section>
      <Section title="按钮">
        <div class="flex justify-end gap-2.5 p-3">
          <RoundButtonWidget text="拒绝" filled={false} color="#999999" class="w-[90px]" onTap={() => {}} />
          <RoundButtonWidget text="同意" class="w-[90px]" onTap={() => {}} />
          <RoundButtonWidget text="确认收货" onTap={() => {}} />
        </div>
        <SplitLineWidget />
        <RoundColorBtnWidget text="选择商品" onTap={() => {}} />
      </Section>
      <Section title="商品">
        {[1, 2, 3, 4].map((place) => (
          <GoodsItemWideWidget
            key={place}
            sortingSubscript={place}
            goodsName="头层牛皮手提包 通勤背了一季 边角无磨损 可装13寸电脑 附防尘袋和原装肩带"
            shieldPrice={place > 2 ? undefined : '268.00'}
          />
        ))}
      </Section>
    </ShowcasePage>
  );
}
