import { classicFooter, classicHeader } from '@/toolkit/classicRefresh';
import { Pinned } from '@/toolkit/Pinned';
import { RefreshController, type RefreshLook } from '@/toolkit/RefreshController';
import { RefreshView } from '@/toolkit/RefreshView';
import { ViewState, view } from '@/toolkit/view';
import { Buttons } from '../Buttons';

const header = classicHeader({
  pull: 'pull down',
  ready: 'let go',
  busy: 'refreshing',
  finished: 'refreshed',
  failed: 'not refreshed',
  info: 'updated at %T',
});

const footer = classicFooter({
  pull: 'pull up',
  busy: 'loading',
  finished: 'loaded',
  noMore: 'no more',
});

const ownFooter: RefreshLook = {
  extent: 60,
  trigger: 70,
  finishedMs: 1000,
  beyond: true,
  draw: ({ stage, pulled }) => `${stage} ${pulled < 70 ? 'near' : 'far'}`,
};

/** A refresh header and footer with texts, or a custom footer that is pulled out. */
export default view(() => new RefreshLooksPieceState());

class RefreshLooksPieceState extends ViewState {
  private controller = new RefreshController();
  private beyond = false;
  private calls: string[] = [];

  private async work(name: string) {
    this.setState(() => this.calls.push(name));
    await new Promise((resolve) => setTimeout(resolve, 800));
  }

  build() {
    const actions = {
      refresh: () => this.controller.callRefresh(),
      'no more': () => this.controller.finishLoad({ noMore: true }),
      reset: () => this.controller.finishLoad(),
      'own footer': () => this.setState(() => (this.beyond = !this.beyond)),
    };
    return (
      <div class="flex h-full flex-col bg-white text-black">
        <Buttons actions={actions} />
        <output class="px-2" data-calls>
          {this.calls.join(' ')}
        </output>
        <RefreshView
          class="grow bg-gray-100"
          controller={this.controller}
          header={header}
          footer={this.beyond ? ownFooter : footer}
          onRefresh={() => this.work('refresh')}
          onLoad={() => this.work('load')}
        >
          <Pinned class="bg-gray-300 p-3">strip</Pinned>
          {Array.from({ length: 20 }, (_, row) => (
            <div key={row} class="border-b border-gray-200 bg-white p-3">
              row {row}
            </div>
          ))}
        </RefreshView>
      </div>
    );
  }
}
