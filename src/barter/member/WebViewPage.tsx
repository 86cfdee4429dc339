import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { openWeChat } from '@/common/payment/openWeChat';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { LeadingIcon, ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { isObject, parseJson } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { WebFrame, WebFrameController } from '@/toolkit/WebFrame';
import { PayTreeRequest } from './PayTreeRequest';

interface WebViewPageProps {
  /** An address of the value tree's server or, unless `isUrl`, an HTML document. */
  content: string;
  isUrl: boolean;
}

interface TreeOrder {
  /** Its number and the user's id. */
  text: string;
  pay: () => void;
}

/** A web page that can open goods, share and be paid by WeChat. */
export const WebViewPage = view(() => new WebViewPageState());

class WebViewPageState extends ViewState<WebViewPageProps> {
  private web = new WebFrameController();
  private channels = {
    jsToGoods: (id: string) => this.openGoods(id),
    jsToNative: (wish: string) => {
      if (wish === 'teturn') this.close();
      if (wish === 'userInfo') new ZelvoNativePagePlugin().gotoNativeUserInfoCenterPage();
    },
    getShare: (item: string) => this.share(item),
    getOrderSn: (text: string) => {
      if (text !== this.order?.text) {
        const order: TreeOrder = { text, pay: oneAtATime(() => this.pay(order)) };
        this.order = order;
      }
      this.order.pay();
    },
  };
  /** What the shopper wants to pay: the latest that he has tapped, and nothing once he has left its page. */
  private order?: TreeOrder;

  override initState() {
    this.route.backGuard = () => {
      this.goBack();
      return true;
    };
  }

  private close() {
    this.route.close({ refresh: true });
  }

  private goBack() {
    this.order = undefined;
    if (!this.web.goBack()) this.close();
  }

  /** The second tap of a double one would leave the page that the first has brought back. */
  private tapBack = oneAtATime(async () => this.goBack());

  private openGoods(text: string) {
    const goodsId = ZelvoModelDataParseUtil.parseId(text);
    if (goodsId && this.isOnTop) pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goodsId} />);
  }

  private async share(text: string) {
    const item = await parseJson(text).catch(() => undefined);
    if (!isObject(item)) return;
    const { webUrl = null, webContent = null, webTitle = null, webImg = null } = item;
    new ZelvoNativePagePlugin().gotoShare({ webUrl, webContent, webTitle, webImg });
  }

  private async pay(order: TreeOrder) {
    const [order_sn = '', user_id] = order.text.split(',');
    if (user_id === undefined) return;
    const { wxpay } = await new PayTreeRequest({ order_sn, user_id }).handle();
    if (!wxpay || order !== this.order || !this.isOnTop) return;
    const paying = openWeChat(wxpay, (isPaid) => this.web.call('pay_status', isPaid ? 1 : 0));
    await ZelvoBaseApp.whileLoading(paying);
  }

  /** Only the value tree's own pages may speak with the app. */
  private get isTrusted() {
    const { content, isUrl } = this.props;
    const server = GlobalParams.current?.getTreeServer;
    return !isUrl || (!!server && content.startsWith(`${server}/`));
  }

  build() {
    const { content, isUrl } = this.props;
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={
          <ZelvoAppBar
            titleString="详情"
            leading={
              <div class="flex items-center">
                <LeadingIcon type="back" onTap={this.tapBack} />
                <Tappable class="py-3 pr-3 text-[15px]" onTap={() => this.close()}>
                  关闭
                </Tappable>
              </div>
            }
          />
        }
        body={
          <WebFrame
            controller={this.web}
            address={isUrl ? content : undefined}
            html={isUrl ? undefined : content}
            channels={this.isTrusted ? this.channels : {}}
            onLoading={(isLoading) =>
              isLoading ? ZelvoBaseApp.showAppToast('loading') : ZelvoBaseApp.dismissAppToast()
            }
          />
        }
      />
    );
  }
}
