import type { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { S } from '@/texts/S';
import { RefreshView } from '@/toolkit/RefreshView';
import type { ScrollController } from '@/toolkit/ScrollController';
import { StatefulView, ViewState } from '@/toolkit/view';
import { AddressRequest } from '../addresses/AddressRequest';
import type { UserAddressModel } from '../addresses/UserAddressModel';
import { ZelvoGoodsDetailFooter } from './pullBetweenTabs';
import type { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';
import { ZelvoGoodsImgBannerView } from './ZelvoGoodsImgBannerView';
import { ZelvoGoodsInformationView } from './ZelvoGoodsInformationView';
import { ZelvoGoodsOtherView } from './ZelvoGoodsOtherView';
import { ZelvoGoodsShopView } from './ZelvoGoodsShopView';
import { ZelvoGoodsYouLikeAndBrowsingHistoryView } from './ZelvoGoodsYouLikeAndBrowsingHistoryView';
import { ZUPOGoodsSeckillView } from './ZUPOGoodsSeckillView';
import { ZUPOGoodsStockView } from './ZUPOGoodsStockView';

interface ProductPageProps {
  /** None until it has been loaded. */
  goodsInfo?: OLGoodsInfoModel;
  manager: ZelvoGoodsDetailDataManager;
  scrollController: ScrollController;
  /** Pulled past the end. */
  onLoadMore: () => void;
}

/** The goods itself: pictures, price, quantity, where it goes and who sells it. */
export class ZelvoGoodsChildProductPage extends StatefulView<ProductPageProps> {
  createState() {
    return new ProductPageState();
  }
}

class ProductPageState extends ViewState<ZelvoGoodsChildProductPage> {
  private addresses: UserAddressModel[] = [];

  override initState() {
    this.after(200, () => this.loadAddresses());
  }

  private async loadAddresses() {
    const addresses = await new AddressRequest().getAddressList();
    this.setState(() => {
      this.addresses = addresses ?? [];
    });
  }

  build() {
    const { goodsInfo, manager, scrollController, onLoadMore } = this.props;
    const goods = goodsInfo?.goods_info;
    return (
      <RefreshView
        class="h-full"
        scroll={scrollController}
        footer={ZelvoGoodsDetailFooter(S.parameter_details)}
        onLoad={onLoadMore}
      >
        <ZelvoGoodsImgBannerView pictures={goodsInfo?.photoList ?? []} />
        {goods ? <ZelvoGoodsInformationView goods={goods} /> : <div class="h-43.5" />}
        {goods?.isInSeckill && (
          // Another sale, or another end, is another countdown.
          <ZUPOGoodsSeckillView key={`${goods.seckill.id} ${goods.seckill.end_time}`} goods={goods} />
        )}
        <ZUPOGoodsStockView stock={goods?.stock} manager={manager} />
        {this.addresses
          .filter((address) => address.isDefault)
          .map((address) => (
            <ZelvoGoodsOtherView key={address.id} address={address.address} />
          ))}
        {goodsInfo?.detail && <ZelvoGoodsShopView shop={goodsInfo.detail} followers={goodsInfo.coll_num} />}
        <ZelvoGoodsYouLikeAndBrowsingHistoryView goods={goodsInfo?.recommend} />
      </RefreshView>
    );
  }
}
