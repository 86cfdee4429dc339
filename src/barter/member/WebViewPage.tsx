import { openWeChat } from '@/common/payment/openWeChat';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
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
  /** A URL or, if `isUrl` is false, an HTML document. */
  content: string;
  isUrl: boolean;
}

interface TreeOrder {
  /** The order number and the user's id, separated by a comma. */
  text: string;
  pay: () => void;
}

/**
 * Shows a web page. Pages of the "value tree", a separate web application, can also open products, share links and
 * start WeChat payments.
 */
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
  /** The order that the shopper last tried to pay for. Undefined if they have gone back since then. */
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

  /** Goes back only one page, even after a double tap. */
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

  /**
   * Whether the page in the frame can call the module through the `channels`. This is only allowed for pages of the
   * value tree and for HTML that was passed as `content`.
   */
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
