import '../launched';
import type { VNode } from 'preact';
import { registeredRoutes } from '@/app/AppRoute';
import { GlobalParams } from '@/core/GlobalParams';
import { askForStore } from '@/locallife/home/scanToPay';
import { OLCartRequest } from '@/mall/cart/OLCartRequest';
import { MaterialOrderGoodsModel } from '@/mall/orders/MaterialOrderDetailModel';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { ShowcasePage } from '../ShowcasePage';
import { routes } from '../simulator/routes';
import HomeFeed from './homeFeed';

// Tests use this class to find the states of closed pages that are still in memory.
Object.assign(globalThis, { stateClass: ViewState });

/** Pages that the host can't open by a route. Add yours here. */
const views: Record<string, () => VNode | Promise<VNode>> = {
  收货地址: () => <pages.AddressManagerPage />,
  选择收货地址: () => <pages.AddressManagerPage isSelect />,
  增值发票: () => <pages.InvoiceOrderListPage />,
  待收货的订单: () => <pages.ZelvoMyOrderListPage map={{ type: 2 }} />,
  登录: () => <pages.LoginPage />,
  我的: () => <pages.ZelvoMinePage />,
  安全设置: () => <pages.AccountSafePage />,
  支付密码: () => <pages.SetUpPawPage type="pay" />,
  手机号管理: () => <pages.BindPhoneNumPage phoneNum="13800138000" />,
  实名认证: () => <pages.ZelvoVerifiedPages />,
  实名认证进度: () => <pages.ZelvoReviewVerifiedPages />,
  关于我们: () => <pages.AboutPage />,
  意见反馈: () => <pages.FeedBackPage />,
  衡值树: () => (
    <pages.WebViewPage
      content={`${GlobalParams.current!.getTreeServer}/tree_index.php?act=index&user_id=8801`}
      isUrl
    />
  ),
  邀请好友: () => <pages.MyInvitePage />,
  我的课时: () => <pages.MyClassTime />,
  钱包: () => <pages.MyAccountPage currentTab={2} isStore={false} />,
  待入账: () => <pages.BringInTheAmountPage amount="120.40" />,
  线上商城: () => <pages.OLMallHomePage />,
  限时秒杀: () => <pages.OLSeckillGoodsListPage secId={1} />,
  生活圈: () => <pages.LifeZonePage />,
  附近店铺: () => <pages.StoreDetailPage bid={5001} />,
  团购商品: () => <pages.GoodsDetailPage goodsId={500100} />,
  我的提货券: () => <pages.MyCardList type={0} />,
  出示提货券: () => <pages.DiscountCardQRCodePage orderId="9002" />,
  写点评: () => <pages.PublishComment goodsId={500802} orderId={9003} />,
  商家服务: () => <pages.StoreService />,
  商城首页: () => <HomeFeed />,
  全部分类: () => <pages.ZelvoCategoryPage />,
  搜索商品: () => <pages.CategoryListPage id="0" />,
  店铺: () => <pages.MaterialGoodsShopPage id="12" />,
  测试页: () => (
    <pages.ZelvoImageGalleryPage
      images={Array(3).fill('assets/images/icon/qorbix/icon_new_customer_ad.png')}
    />
  ),
  活动专题: () => <pages.ZhuanTiPage customId="1" />,
  商品详情: () => <pages.ZelvoGoodsDetailPage goodsId={107} />,
  订单确认: async () => (
    <pages.MaterialGoodsOrderCreatePage data={(await new OLCartRequest().flow())!} type={0} />
  ),
  申请售后: () => (
    <pages.AfterSaleTypePage
      goods={MaterialOrderGoodsModel.fromJson({ goods_id: 108, goods_name: '护眼台灯' })}
      status="awaitShip"
      orderId="7022"
    />
  ),
  售后详情: () => <pages.AfterSaleApplyPage type="returnGoods" orderId="7019" goodsId="129" />,
  买单: async () => <pages.Pay model={(await askForStore('store-5001'))!} strkey="store-5001" />,
  未知页面: () => <pages.UnKnowRoutePage />,
};

const table = registeredRoutes();
for (const [name, { title, params = {} }] of Object.entries(routes)) {
  views[title] = () => {
    GlobalParams.current!.baseMap!.params = params;
    return table.getRoute(name);
  };
}

/** The list of all pages of the module. Tapping an entry opens the page. Its result is shown when it has closed. */
export default view(() => new PagesPieceState());

class PagesPieceState extends ViewState {
  private results: Record<string, string> = {};

  private async open(name: string) {
    const result = await pageStack.push(await views[name]!()).closed;
    this.setState(() => (this.results[name] = JSON.stringify(result) ?? ''));
  }

  build() {
    return (
      <ShowcasePage title="页面">
        {Object.keys(views).map((name) => (
          <Tappable
            key={name}
            data-page={name}
            class="border-b border-hairline bg-WhiteColor p-4"
            onTap={() => this.open(name)}
          >
            {name}
            <div class="text-sm break-all text-TextHintColor">{this.results[name]}</div>
          </Tappable>
        ))}
      </ShowcasePage>
    );
  }
}
