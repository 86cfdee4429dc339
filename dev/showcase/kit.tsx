import { FailedView } from '@/kit/FailedView';
import { R } from '@/kit/R';
import { RoundUnderlineTabIndicator } from '@/kit/RoundUnderlineTabIndicator';
import { TabMaxLineUtil } from '@/kit/TabMaxLineUtil';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoButton } from '@/kit/ZelvoButton';
import {
  ZelvoLinearGradientRadiusButtonDelegate,
  ZelvoLineBorderButtonDelegate,
  ZelvoRadiusButtonDelegate,
  ZelvoTeambuyLinearGradientRadiusShadowButtonDelegate,
} from '@/kit/ZelvoButtonDelegate';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoDottedLineView } from '@/kit/ZelvoDottedLineView';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { ZelvoGraphicTextCombinatioView } from '@/kit/ZelvoGraphicTextCombinatioView';
import { ZelvoListCellView } from '@/kit/ZelvoListCellView';
import { ZelvoListMoreView } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoPriceView } from '@/kit/ZelvoPriceView';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText, type ZelvoTextColorType } from '@/kit/ZelvoText';
import { ZelvoThemeColor } from '@/kit/ZelvoThemeColor';
import { ZelvoTwoOptionsSelector } from '@/kit/ZelvoTwoOptionsSelector';
import { ZelvoNumberEditorView } from '@/mall/goods/ZelvoNumberEditorView';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { Section, ShowcasePage } from '../ShowcasePage';

const labels: ZelvoTextColorType[] = ['title', 'mainbody', 'description', 'theme', 'money'];

export default function Kit() {
  return (
    <ShowcasePage title="组件">
      <Section title="文字与价格">
        <div class="flex flex-wrap items-baseline gap-x-4 gap-y-1 p-3">
          {labels.map((type) => (
            <ZelvoText key={type} textColorType={type} fontSize={15}>
              {type}
            </ZelvoText>
          ))}
          <ZelvoPriceView price="¥128.50" fontSize={24} isBold />
          <ZelvoPriceView price="10.00" fontSize={16} />
          <ZelvoPriceView price="¥99" fontSize={16} color={ZelvoThemeColor.of('TextBlackColor')} />
        </div>
        <ZelvoText maxLines={1} class="mx-3 mb-1" fontSize={14}>
          一行放不下的长名称会以省略号结束：新疆阿克苏冰糖心苹果礼盒装 顺丰包邮
        </ZelvoText>
        <div class="px-3 pb-3">
          {TabMaxLineUtil.tabColum(['自营', '满减优惠', '七天无理由', '包邮', '新品'])}
        </div>
      </Section>
      <Cells />
      <Section title="按钮">
        <Buttons />
      </Section>
      <Section title="选择">
        <Choices />
      </Section>
      <Section title="标题栏">
        <ZelvoAppBar
          titleString={S.account_balance}
          backgroundColor={ZelvoThemeColor.of('ThemeColor')}
          iconType="close"
          actionTitle={S.details}
        />
        <ZelvoAppBar
          titleString="标题再长也不会挤走两边的按钮，而是在这里省略"
          actionIconName={R.assetsImagesIconQorbixIconSearchNavigation}
          bottom={
            <TabStrip
              class="h-11"
              labels={[S.order_all, S.order_await_pay, S.order_shipped]}
              markClass={RoundUnderlineTabIndicator}
            />
          }
        />
      </Section>
      <ZelvoListMoreView />
      <ZelvoNoDataView text={S.no_order} onTap={() => {}} />
      <FailedView again={() => {}} />
    </ShowcasePage>
  );
}

const Choices = view(() => new ChoicesState());

class ChoicesState extends ViewState {
  private isSelected = true;
  private number = 1;

  private select(isSelected: boolean) {
    this.setState(() => (this.isSelected = isSelected));
  }

  private order(number: number) {
    this.setState(() => (this.number = number));
  }

  build() {
    return (
      <>
        <div class="flex items-center gap-5 p-3">
          <ZelvoSelectorView
            label="选中"
            isSelected={this.isSelected}
            onChanged={(selected) => this.select(selected)}
          />
          <ZelvoSelectorView
            label="未选中"
            isSelected={!this.isSelected}
            onChanged={(selected) => this.select(!selected)}
          />
          <ZelvoSelectorView isSelected size={18} />
          <ZelvoTwoOptionsSelector
            class="min-w-[180px]"
            leftText={S.filter_by_month}
            rightText={S.filter_by_day}
          />
        </div>
        <div class="flex items-center justify-between px-3 pb-3">
          <output>{this.number}</output>
          <ZelvoNumberEditorView
            number={this.number}
            canEdit
            canChange
            maxNumber={13}
            onChange={(number) => this.order(number)}
          />
        </div>
      </>
    );
  }
}

function Cells() {
  return (
    <>
      <ZelvoCardShapedContainer class="h-[50px]" cardRoundedCorner="top" autoShowBottomSeparatedLine>
        <ZelvoListCellView
          title={<ZelvoText>{S.my_value_card}</ZelvoText>}
          description={<ZelvoText textColorType="description">2 张</ZelvoText>}
          isShowRightArrow
        />
      </ZelvoCardShapedContainer>
      <ZelvoCardShapedContainer class="h-20" cardRoundedCorner="bottom">
        <ZelvoListCellView
          iconView={<AssetImage src={R.assetsImagesOrluneMineCollection} class="size-6" />}
          title={<ZelvoText textColorType="title">{S.collect}</ZelvoText>}
          subTitle={
            <ZelvoText textColorType="description" fontSize={12}>
              店铺上新会提醒您
            </ZelvoText>
          }
          description={<ZelvoText fontSize={14}>3</ZelvoText>}
          isDescriptionAlignAtRightArrow
        />
      </ZelvoCardShapedContainer>
      <ZelvoCardShapedContainer>
        <ZelvoRow class="gap-3 py-3 pl-3" isShowRightArrow>
          <AssetImage src={R.assetsImagesOrluneMineCollection} class="size-6" />
          <ZelvoText class="grow">并排的任何内容</ZelvoText>
        </ZelvoRow>
      </ZelvoCardShapedContainer>
    </>
  );
}

function Buttons() {
  return (
    <>
      <div class="flex flex-wrap items-center gap-3 p-3 text-[14px]">
        <ZelvoButton
          class="h-9 px-5 text-TextWhiteColor"
          delegate={ZelvoRadiusButtonDelegate()}
          onTap={() => {}}
        >
          {S.settlement}
        </ZelvoButton>
        <ZelvoButton class="h-9 px-5" delegate={ZelvoLineBorderButtonDelegate()} onTap={() => {}}>
          {S.order_cancel}
        </ZelvoButton>
        <ZelvoButton
          class="h-9 px-5 text-TextWhiteColor"
          delegate={ZelvoLinearGradientRadiusButtonDelegate()}
          onTap={() => {}}
        >
          {S.recharge}
        </ZelvoButton>
      </div>
      <div class="px-3">
        <ZelvoDottedLineView isHorizontal />
      </div>
      <div class="flex items-center gap-2.5 p-3 text-[15px]">
        <ZelvoGraphicTextCombinatioView
          image={R.assetsImagesOrluneShopManager}
          name="店铺"
          onTap={() => {}}
        />
        <ZelvoGraphicTextCombinatioView
          image={R.assetsImagesIconQorbixIconShoppingCart}
          name={S.main_cart}
          quantity="99+"
          onTap={() => {}}
        />
        <ZelvoButton
          class="ml-2 h-11 flex-1 text-TextWhiteColor"
          delegate={ZelvoRadiusButtonDelegate({ color: ZelvoThemeColor.of('YellowColorButton') })}
          onTap={() => {}}
        >
          {S.add_shopping_cart}
        </ZelvoButton>
        <ZelvoButton
          class="h-11 flex-1 text-TextWhiteColor"
          delegate={ZelvoTeambuyLinearGradientRadiusShadowButtonDelegate()}
          onTap={() => {}}
        >
          {S.buy_now}
        </ZelvoButton>
      </div>
      <ZelvoGradientButton class="mx-3 mb-3 h-11" text={S.submit_order_goodscount(2)} onTap={() => {}} />
    </>
  );
}
