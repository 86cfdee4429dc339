import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { ShowcasePage } from '../ShowcasePage';

const work = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

const actions: Record<string, () => void> = {
  message: () => ZelvoBaseApp.showAndDismiss('normal', '请求失败'),
  success: () => ZelvoBaseApp.showAndDismiss('success', '复制成功'),
  loading: () => ZelvoBaseApp.showAppToast('loading'),
  'signed out while loading': () => {
    ZelvoBaseApp.showAppToast('loading');
    ZelvoBaseApp.showAndDismiss('error', 'x-mavrin-authorization');
  },
  'quick work': () => ZelvoBaseApp.whileLoading(work(90)),
  'two works': () => {
    ZelvoBaseApp.whileLoading(work(300));
    ZelvoBaseApp.whileLoading(work(700));
  },
  'one step after another': async () => {
    for (let step = 0; step < 3; step++) await ZelvoBaseApp.whileLoading(work(500));
  },
};

/** Toasts and the loading layer. */
export default view(() => new OverlayPieceState());

class OverlayPieceState extends ViewState {
  private taps = 0;

  build() {
    return (
      <ShowcasePage title="overlay">
        {Object.entries(actions).map(([name, act]) => (
          <Tappable key={name} class="border-b border-hairline bg-WhiteColor p-4" onTap={act}>
            {name}
          </Tappable>
        ))}
        <Tappable class="p-4" onTap={() => this.setState(() => this.taps++)}>
          taps: {this.taps}
        </Tappable>
      </ShowcasePage>
    );
  }
}
