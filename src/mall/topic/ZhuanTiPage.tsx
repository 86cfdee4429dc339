import { askFor } from '@/common/ask';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { GoodsSort } from '@/common/GoodsSort';
import { mallList } from '@/common/mallList';
import { OLMallHomeGoodsGridItem } from '@/common/OLMallHomeGoodsGridItem';
import { PinnedSortTabs } from '@/common/SortTabs';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { OLGoodsModel } from '@/models/OLGoodsModel';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { RefreshList } from '@/toolkit/RefreshList';
import { StatefulView, ViewState } from '@/toolkit/view';
import { CustomGoodsRequest, CustomTopic, type ZhuanTiGoodsModel } from './CustomTopicGoods';

/** A promotion with a picture, a title and goods of its own. */
export class ZhuanTiPage extends StatefulView<{ customId: string }> {
  createState() {
    return new ZhuanTiPageState();
  }
}

class ZhuanTiPageState extends ViewState<ZhuanTiPage> {
  private sort = new GoodsSort();
  private topic = new Loaded(() =>
    askFor(CustomTopic, 'custom', { custom_id: this.customId }, { quiet: true, failure: null }),
  );
  private goods = mallList(() => this.request(), {
    id: (goods) => goods.goods_id ?? goods,
    failure: '请求失败',
    footerTells: true,
  });

  private get customId() {
    return this.props.customId ?? '';
  }

  override initState() {
    this.own(this.topic.listen(() => this.setState()));
    this.goods.reload();
  }

  private request() {
    // Together with the goods, until it is there.
    if (!this.topic.value) this.topic.reload();
    const { index, direction } = this.sort;
    return new CustomGoodsRequest({
      custom_id: this.customId,
      price_desc: index === 1 ? direction : undefined,
      sales_volume: index === 2 ? direction : undefined,
    });
  }

  build() {
    const { goods, sort } = this;
    const { title, topic_img } = this.topic.value ?? {};
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={title || '活动专题'} />}
        body={
          <RefreshList
            class="h-full"
            list={goods}
            header={null}
            footer={EasyRefreshView.foot}
            columns={2}
            lineClass="gap-2.5 px-5 pb-2.5"
            row={(one) => <OLMallHomeGoodsGridItem key={one.goods_id} goods={asTile(one)} />}
            empty={<ZelvoNoDataView text="暂无商品" />}
            failed={<ZelvoNoDataView text={S.no_data} onTap={() => goods.reload()} />}
          >
            <div class="px-[15px] py-2.5">
              <ZelvoCacheNetImageView
                url={topic_img}
                aspectRatio={2.3}
                fit="fill"
                class="aspect-[2.3] w-full rounded-[10px]"
              />
            </div>
            <PinnedSortTabs sort={sort} onSort={() => goods.reload({ fromFirst: true })} />
          </RefreshList>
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
