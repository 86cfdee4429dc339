import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { RoundButtonWidget } from '@/kit/RoundButtonWidget';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { saveToGallery } from '@/platform/gallery';
import { AssetImage } from '@/toolkit/AssetImage';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { Posters } from './Posters';

/** A dialog where the shopper can choose a design for their invitation poster, and save or share the poster. */
export const HaiBaoDialog = view(() => new HaiBaoDialogState());

class HaiBaoDialogState extends ViewState<{ posters: Posters }> {
  override initState() {
    this.redrawWith(this.props.posters);
  }

  private get address() {
    return this.props.posters.value?.img_url;
  }

  private turn(way: 1 | -1) {
    this.cover(this.props.posters.turn(way));
  }

  /** Shows the loading layer until `work` is done or the dialog is closed. */
  private cover(work: Promise<unknown>) {
    ZelvoBaseApp.whileLoading(Promise.race([work, this.route.closed]));
  }

  private save = oneAtATime(async () => {
    if (!this.address) return;
    const saving = saveToGallery(this.address).catch(() => false);
    this.cover(saving);
    ZelvoBaseApp.showAndDismiss('normal', (await saving) ? '保存成功' : '保存失败');
  });

  private share() {
    new ZelvoNativePagePlugin().gotoShare({
      webUrl: '',
      webContent: '',
      webTitle: '',
      webImg: this.address ?? '',
    });
  }

  build() {
    // Taps outside the poster and the buttons pass through to the dimmed background, which closes the dialog.
    return (
      <div class="pointer-events-none! relative flex w-[calc(100%-50px)] flex-col gap-6 *:pointer-events-auto">
        <ZelvoCacheNetImageView url={this.address} fit="contain" class="h-[55vh] w-full" />
        <Arrow way={-1} onTap={() => this.turn(-1)} />
        <Arrow way={1} onTap={() => this.turn(1)} />
        <Tappable class="absolute -top-3 -right-3 p-2" aria-label="关闭" onTap={() => this.route.close()}>
          <AssetImage src={R.assetsImagesIconZupoIconCnacel} class="size-7" />
        </Tappable>
        <div class="flex gap-4 *:flex-1">
          <RoundButtonWidget
            class="h-11"
            text="保存手机"
            color="white"
            textColor="#fb3229"
            radius={22}
            onTap={this.save}
          />
          <RoundButtonWidget
            class="h-11"
            text="分享海报"
            color="#fb3229"
            radius={22}
            onTap={() => this.share()}
          />
        </div>
      </div>
    );
  }
}

const Arrow = ({ way, onTap }: { way: 1 | -1; onTap: () => void }) => (
  <Tappable
    class={`absolute top-[calc(30vh-22px)] p-1.5 ${way > 0 ? '-right-3' : '-left-3'}`}
    aria-label={way > 0 ? '下一张' : '上一张'}
    onTap={() => onTap()}
  >
    <AssetImage
      src={way > 0 ? R.assetsImagesIconZupoYouzhuan : R.assetsImagesIconZupoZuohaua}
      class="size-8"
    />
  </Tappable>
);
