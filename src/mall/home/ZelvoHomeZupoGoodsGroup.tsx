import type { ComponentChildren } from 'preact';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoVerticalSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { HomeGoodsModel } from '@/models/HomeGoodsModel';
import type { ToutiaoModel } from '@/models/ToutiaoModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

interface GoodsGroupProps {
  newGoods: HomeGoodsModel[];
  promoteGoods: HomeGoodsModel[];
  toutiaos: ToutiaoModel[];
}

/** Shows new products, special offers, links to three product searches, and the headlines. */
export const ZelvoHomeZupoGoodsGroup = ({ newGoods, promoteGoods, toutiaos }: GoodsGroupProps) => (
  <div class="mx-2.5 rounded-[10px] bg-WhiteColor px-2.5 pt-2.5">
    <div class="grid grid-cols-2 gap-2.5">
      <Goods title="新品推荐" badge="新品首发" goods={newGoods} />
      <Goods title="促销商品" badge="经济实惠" goods={promoteGoods} />
    </div>
    <div class="mt-3 flex gap-2.5">
      <Theme title="夏日穿搭" text="出游美美哒" keywords="女装">
        <AssetImage src={R.assetsImagesIconB2cHomeXiarimmd} class="size-[74px]" />
      </Theme>
      <Theme title="智能数码" text="尽享好物" keywords="智能">
        <AssetImage src={R.assetsImagesIconB2cHomeShuma} class="size-[74px]" />
      </Theme>
      <Theme title="吃货必屯" badge="惊喜每天" text="小满零食铺" keywords="零食" class="min-w-0 flex-1">
        <AssetImage src={R.assetsImagesIconB2cHomeSnacks} fit="fill" class="h-[74px] w-full max-w-[146px]" />
      </Theme>
    </div>
    {toutiaos.length ? <Headlines toutiaos={toutiaos} /> : <div class="h-2.5" />}
  </div>
);

const Heading = ({ title, badge }: { title: string; badge?: string }) => (
  <div class="flex flex-wrap items-center gap-x-1.5">
    <ZelvoText textColorType="title" fontSize={14} isBold>
      {title}
    </ZelvoText>
    {badge && <div class="rounded-full bg-ThemeColor px-1.5 text-[10px] text-TextWhiteColor">{badge}</div>}
  </div>
);

const Goods = ({ title, badge, goods }: { title: string; badge: string; goods: HomeGoodsModel[] }) => (
  <div class="min-w-0">
    <Heading title={title} badge={badge} />
    <div class="mt-1.5 grid grid-cols-2 gap-1.5">
      {[goods[0], goods[1]].map((one, index) => (
        <Tappable
          key={index}
          class="mx-auto aspect-square w-full max-w-[74px]"
          aria-label={one?.name || title}
          onTap={one?.goods_id ? () => openGoods(one) : undefined}
        >
          <ZelvoCacheNetImageView url={one?.img?.url} fit="fill" class="size-full" />
        </Tappable>
      ))}
    </div>
  </div>
);

const openGoods = ({ goods_id }: HomeGoodsModel) =>
  new ZelvoNativePagePlugin().gotoNativeGoodsDetailPage({ goods_id, activity_type: '', object_id: 0 });

interface ThemeProps {
  title: string;
  badge?: string;
  text: string;
  /** A tap opens the app's own product search with these keywords. */
  keywords: string;
  class?: string;
  children: ComponentChildren;
}

const Theme = ({ title, badge, text, keywords, class: names = '', children }: ThemeProps) => (
  <Tappable
    class={`flex flex-col ${names}`}
    onTap={() => new ZelvoNativePagePlugin().gotoNativeGoodsListKeywordPage({ keywords })}
  >
    <Heading title={title} badge={badge} />
    <ZelvoText class="mb-1.5" textColorType="description" fontSize={11} maxLines={1}>
      {text}
    </ZelvoText>
    <div class="mt-auto">{children}</div>
  </Tappable>
);

const Headlines = ({ toutiaos }: { toutiaos: ToutiaoModel[] }) => (
  <Tappable
    class="flex h-10 items-center gap-2 text-[13px]"
    onTap={() =>
      new ZelvoNativePagePlugin().gotoNativePageOpenType({ url: 'zelvoopen://app?open_type=mobile_news' })
    }
  >
    <AssetImage src="assets/images/icon/b2c/home/sctouot.png" class="w-[65px]" />
    <ZelvoSwiperView
      class="h-full min-w-0 flex-1"
      delegate={ZelvoVerticalSwiperDelegate()}
      itemCount={toutiaos.length}
      itemBuilder={(index) => <div class="truncate leading-10">{toutiaos[index]!.title}</div>}
    />
    <span class="text-TextHintColor">|</span>
    <span>更多 </span>
  </Tappable>
);
