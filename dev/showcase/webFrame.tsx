import { GlobalParams } from '@/core/GlobalParams';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { WebFrame, WebFrameController } from '@/toolkit/WebFrame';
import { MallControl } from '../mall/MallControl';

const page =
  '<!doctype html><p>一页自己的内容</p><button onclick="getShare.postMessage(\'内容\')">说话</button>';

/** A page of another server, and the messages that it sends. */
export default view(() => new WebFramePieceState());

class WebFramePieceState extends ViewState {
  private controller = new WebFrameController();
  private server = GlobalParams.current?.getTreeServer || new MallControl(location.origin, 'default').tree;
  private heard = '';
  private isHtml = false;
  private isLoading = false;

  private hear(channel: string, text: string) {
    this.setState(() => (this.heard = `${channel}: ${text}`));
  }

  private do(action: () => unknown) {
    this.setState(() => (this.heard = `${action()}`));
  }

  build() {
    const names = ['jsToGoods', 'jsToNative', 'getShare', 'getOrderSn'];
    return (
      <div class="flex h-full flex-col bg-white text-black">
        <div class="flex gap-4 p-4">
          <Tappable onTap={() => this.do(() => this.controller.goBack())}>goBack</Tappable>
          <Tappable onTap={() => this.do(() => this.controller.call('pay_status', 1))}>paid</Tappable>
          <Tappable onTap={() => this.do(() => (this.isHtml = !this.isHtml))}>html</Tappable>
        </div>
        <p class="px-4 break-all" role="log">
          {this.isLoading ? '…' : this.heard}
        </p>
        <div class="min-h-0 grow">
          <WebFrame
            key={this.isHtml}
            controller={this.controller}
            {...(this.isHtml
              ? { html: page }
              : { address: `${this.server}/tree_index.php?act=index&user_id=8801` })}
            channels={Object.fromEntries(
              names.map((name) => [name, (text: string) => this.hear(name, text)]),
            )}
            onLoading={(isLoading) => this.after(0, () => this.setState(() => (this.isLoading = isLoading)))}
          />
        </div>
      </div>
    );
  }
}
