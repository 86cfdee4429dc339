import { askForList } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { RowsView } from '@/common/RowsView';
import { OLGoodsCollectionDelete } from '@/core/events/OLGoodsCollectionDelete';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { wholeList } from '@/toolkit/PagedList';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { GoodsItemWideWidget } from '../common/GoodsItemWideWidget';
import { BarterMyCollectionModel } from '../models/BarterMyCollectionModel';

/** The list of the shopper's favourite products. The bin icon in a row removes the product from the list. */
export const MyCollectionPage = view(() => new MyCollectionPageState());

class MyCollectionPageState extends ViewState {
  private goods = wholeList(() =>
    askForList(BarterMyCollectionModel, 'user/collectgoods', { page: 1, size: 100 }),
  );

  override initState() {
    this.goods.reload();
    follow(this, OLGoodsCollectionDelete, this.goods);
  }

  private async open(goodsId = '') {
    const id = ZelvoModelDataParseUtil.parseId(goodsId);
    if (!id) return;
    await pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={id} />).closed;
    this.goods.refresh();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="我的收藏" elevation={1} />}
        body={
          <RowsView
            class="h-full"
            list={this.goods}
            header={null}
            footer={null}
            row={(goods) => (
              <Tappable key={goods.goods_id} onTap={() => this.open(goods.goods_id)}>
                <GoodsItemWideWidget
                  goodsId={goods.goods_id}
                  collection={this.goods}
                  goodsName={goods.goods_name}
                  goodsIcon={goods.goods_thumb}
                  shieldPrice={goods.shop_price}
                />
              </Tappable>
            )}
            empty={<ZelvoNoDataView text="暂无收藏" />}
          />
        }
      />
    );
  }
}
