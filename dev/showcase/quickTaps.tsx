import type { ComponentChildren } from 'preact';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { ShowcasePage } from '../ShowcasePage';

/** How often each action has run, on all pages together. */
const done: Record<string, number> = {};

const regions = { 广东省: ['广州市', '深圳市'], 浙江省: ['杭州市', '宁波市'] } as const;

/** For tests with quick taps: actions that count how often they run, with slow answers, and keys for quick typing. */
export default view(() => new QuickTapsPieceState());

class QuickTapsPieceState extends ViewState {
  private delay = 0;
  private orders = [7001, 7002, 7003, 7004];
  private regions: readonly string[] = Object.keys(regions);
  private typed = '';

  private answer() {
    return ZelvoBaseApp.whileLoading(new Promise<void>((resolve) => setTimeout(resolve, this.delay)));
  }

  private count(name: string) {
    this.setState(() => (done[name] = (done[name] ?? 0) + 1));
  }

  private add = oneAtATime(async () => {
    await this.answer();
    this.count('added');
    ZelvoBaseApp.showAndDismiss('normal', '已加入');
  });

  private settle = oneAtATime(async () => {
    await this.answer();
    if (this.isOnTop) pageStack.push(<Confirmation onSubmit={() => this.count('submitted')} />);
  });

  private async confirm(order: number) {
    await this.answer();
    this.count('confirmed');
    this.setState(() => (this.orders = this.orders.filter((one) => one !== order)));
  }

  private async choose(region: string) {
    if (!(region in regions)) return this.count('district');
    await this.answer();
    this.setState(() => (this.regions = regions[region as keyof typeof regions]));
  }

  build() {
    const key = (name: string) => (
      <Key key={name} onTap={() => this.setState(() => (this.typed += name))}>
        {name}
      </Key>
    );
    return (
      <ShowcasePage title="quickTaps">
        <p data-done class="p-2">
          {JSON.stringify(done)} typed: {this.typed}
        </p>
        <div class="flex gap-2 p-2">
          {[0, 80, 3000].map((delay) => (
            <Key key={delay} onTap={() => this.setState(() => (this.delay = delay))}>
              {delay} ms
            </Key>
          ))}
        </div>
        <div class="grid grid-cols-6">{[...'123456'].map(key)}</div>
        {this.orders.map((order) => (
          <div key={order} class="flex items-center justify-between px-2">
            {order}
            <Key onTap={() => this.confirm(order)}>确认收货</Key>
          </div>
        ))}
        {this.regions.map((region, place) => (
          <Key key={place} onTap={() => this.choose(region)}>
            {region}
          </Key>
        ))}
        <Bar>
          <Key onTap={this.add}>加入购物车</Key>
          <Key onTap={this.settle}>去结算</Key>
        </Bar>
      </ShowcasePage>
    );
  }
}

function Confirmation({ onSubmit }: { onSubmit: () => void }) {
  return (
    <ShowcasePage title="confirmation">
      <Bar>
        <Key onTap={onSubmit}>加价购</Key>
        <Key onTap={onSubmit}>提交订单</Key>
      </Bar>
    </ShowcasePage>
  );
}

const Key = ({ onTap, children }: { onTap: () => void; children: ComponentChildren }) => (
  <Tappable class="m-1 rounded bg-WhiteColor px-3 py-2 text-center active:opacity-60" onTap={onTap}>
    {children}
  </Tappable>
);

const Bar = ({ children }: { children: ComponentChildren }) => (
  <div class="fixed inset-x-0 bottom-0 grid grid-cols-2">{children}</div>
);
