import { SlideMenu } from '@/kit/SlideMenu';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoLineBorderButtonDelegate, ZelvoRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoGenerateAlertDialog } from '@/kit/ZelvoGenerateAlertDialog';
import { ZelvoListCellView } from '@/kit/ZelvoListCellView';
import {
  ZelvoCommonBannerSwiperDelegate,
  ZelvoHomeBannerSwiperDelegate,
  ZelvoVerticalSwiperDelegate,
} from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import { ZelvoText } from '@/kit/ZelvoText';
import { ZelvoVideoProgressIndicator } from '@/kit/ZelvoVideoProgressIndicator';
import { ZelvoBottomShareMenuView } from '@/mall/video/ZelvoBottomShareMenuView';
import { S } from '@/texts/S';
import { showActionSheet } from '@/toolkit/showActionSheet';
import { ViewState, view } from '@/toolkit/view';
import { Section, ShowcasePage } from '../ShowcasePage';

const banners = ['from-[#c8102e] to-[#7a1f3d]', 'from-[#0b5c8a] to-[#123a63]', 'from-[#1f6f4a] to-[#0f4030]'];
const headlines = ['新人专享礼包限时领取', '春茶上市，满99包邮', '家电以旧换新补贴到账'];

export default function KitMedia() {
  return (
    <ShowcasePage title="图片与轮播">
      <div class="mx-2.5 mt-2.5 h-[150px] overflow-hidden rounded-[10px]">
        <ZelvoSwiperView
          delegate={ZelvoHomeBannerSwiperDelegate(true)}
          itemCount={banners.length}
          itemBuilder={(index) => (
            <div
              class={`flex size-full items-center justify-center bg-linear-to-br text-xl text-white ${banners[index]}`}
            >
              {headlines[index]}
            </div>
          )}
        />
      </div>
      <Section title="头条">
        <div class="h-10 px-3">
          <ZelvoSwiperView
            delegate={ZelvoVerticalSwiperDelegate()}
            itemCount={headlines.length}
            itemBuilder={(index) => (
              <ZelvoText class="leading-10" fontSize={14} maxLines={1}>
                {headlines[index]}
              </ZelvoText>
            )}
          />
        </div>
      </Section>
      <Section title="网络图片">
        <div class="flex gap-3 p-3">
          <ZelvoCacheNetImageView
            url="assets/images/icon/qorbix/icon_qorbix_coupon_center_ad.png"
            width={90}
            height={90}
          />
          <ZelvoCacheNetImageView width={90} height={90} />
          <ZelvoCacheNetImageView width={140} height={90} aspectRatio={1.6} />
        </div>
      </Section>
      <Section title="视频">
        <Player />
      </Section>
      <Section title="左滑菜单">
        <SlideMenu menus={[{ menuName: S.delete, textColor: 'white', bgColor: '#f42424' }]}>
          <ZelvoListCellView
            class="h-[70px]"
            title={<ZelvoText textColorType="title">个人发票</ZelvoText>}
            subTitle={<ZelvoText fontSize={13}>普通电子发票</ZelvoText>}
          />
        </SlideMenu>
      </Section>
      <Question />
      <ZelvoButton class="mx-2.5 mt-4 h-11" delegate={ZelvoLineBorderButtonDelegate()} onTap={share}>
        分享
      </ZelvoButton>
      <div class="h-20">
        <ZelvoSwiperView
          delegate={ZelvoCommonBannerSwiperDelegate()}
          itemCount={3}
          itemBuilder={(index) => <ZelvoText class="pt-4 text-center">第 {index + 1} 页</ZelvoText>}
        />
      </div>
    </ShowcasePage>
  );
}

const Player = view(() => new PlayerState());

/** The progress bar of a simulated video, which is paused after 30 seconds. */
class PlayerState extends ViewState {
  private video = Object.assign(new EventTarget(), {
    duration: 120,
    currentTime: 30,
    paused: true,
    buffered: { length: 1, end: () => 60 },
    pause() {},
  }) as unknown as HTMLVideoElement;

  build() {
    return (
      <div class="bg-black pt-16">
        <ZelvoVideoProgressIndicator
          controller={this.video}
          showDetail
          playEnd={() => ZelvoGenerateAlertDialog.show({ content: '播放结束' })}
          onTap={() => ZelvoGenerateAlertDialog.show({ content: '全屏' })}
        />
      </div>
    );
  }
}

const share = () => {
  const menu = <ZelvoBottomShareMenuView shareContent="护眼台灯" shareUrl="https://mall.example/7" />;
  showActionSheet({ actions: [{ text: menu, keepOpen: true }], cancel: S.cancel });
};

const Question = view(() => new QuestionState());

class QuestionState extends ViewState {
  private cleared = 0;

  private ask() {
    const dialog = ZelvoGenerateAlertDialog.show({
      title: S.tips,
      content: '是否清空浏览记录?',
      onConfirm: () => {
        dialog.close();
        this.setState(() => this.cleared++);
      },
    });
  }

  build() {
    return (
      <ZelvoButton
        class="mx-2.5 mt-4 h-11 text-TextWhiteColor"
        delegate={ZelvoRadiusButtonDelegate()}
        onTap={() => this.ask()}
      >
        清空浏览记录（已清空 {this.cleared} 次）
      </ZelvoButton>
    );
  }
}
