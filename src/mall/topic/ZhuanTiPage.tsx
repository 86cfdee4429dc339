import { askFor, silently } from '@/common/ask';
import { GoodsSort } from '@/common/GoodsSort';
import { mallList } from '@/common/mallList';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { SortedGoods } from '@/mall/goods/SortedGoods';
import { OLGoodsModel } from '@/models/OLGoodsModel';
import { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { CustomTopic, type ZhuanTiGoodsModel, ZhuanTiRequest } from './CustomTopicGoods';

/**
 * Shows a promotion (`CustomTopic`) with its picture, title and products. The shopper gets here from an advertisement.
 * Promotions are separate from the topics that `ZelvoTopicDetailPage` shows.
 */
export const ZhuanTiPage = view(() => new ZhuanTiPageState());

class ZhuanTiPageState extends ViewState<{ customId: string }> {
  private sort = new GoodsSort();
  private topic = new Loaded(() => askFor(CustomTopic, 'custom', { custom_id: this.customId }, silently));
  private goods = mallList(
    () => {
      const { index, direction } = this.sort;
      return new ZhuanTiRequest({
        custom_id: this.customId,
        price_desc: index === 1 ? direction : undefined,
        sales_volume: index === 2 ? direction : undefined,
      });
    },
    { id: (goods) => goods.goods_id ?? goods, failure: '请求失败', footerTells: true },
  );

  private get customId() {
    return this.props.customId ?? '';
  }

  override initState() {
    this.redrawWith(this.topic);
    this.own(this.topic.comeWith(this.goods));
    this.goods.reload();
  }

  build() {
    const { title, topic_img } = this.topic.value ?? {};
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={title || '活动专题'} />}
        body={
          <SortedGoods goods={this.goods} sort={this.sort} tile={asTile}>
            <div class="px-[15px] py-2.5">
              <ZelvoCacheNetImageView
                url={topic_img}
                aspectRatio={2.3}
                fit="fill"
                class="aspect-[2.3] w-full rounded-[10px]"
              />
            </div>
          </SortedGoods>
        }
      />
    );
  }
}

const asTile = ({
  goods_id,
  goods_name,
  market_price,
  shop_price,
  goods_thumb,
  sales_volume,
}: ZhuanTiGoodsModel) =>
  new OLGoodsModel({ goods_id, goods_name, market_price, shop_price, goods_thumb, sales_volume });
