import { ZelvoSharePlugin } from '@/core/ZelvoSharePlugin';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { copyAndTell } from '@/mall/orders/copyAndTell';
import { S } from '@/texts/S';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

interface SharedItem {
  shareTitle?: string;
  shareContent?: string;
  shareImage?: string;
  shareUrl?: string;
}

/** The buttons for sharing a link. They are shown in a sheet, and each button closes the sheet. */
export const ZelvoBottomShareMenuView = view(() => new ShareMenuState());

class ShareMenuState extends ViewState<SharedItem> {
  private share(method: 'WX' | 'WXCircle') {
    const { shareTitle = '', shareContent = '', shareImage = '', shareUrl = '' } = this.props;
    new ZelvoSharePlugin().share(method, { shareTitle, shareContent, shareImage, shareUrl }).catch(() => {});
    this.route.close();
  }

  private copyLink() {
    copyAndTell(this.props.shareUrl ?? '', S.copy_successful);
    this.route.close();
  }

  build() {
    return (
      <div class="w-full">
        <div class="grid h-[130px] grid-cols-4 px-2.5 pt-[30px] pb-5">
          <Target
            title={S.circle_of_friends}
            picture={R.assetsImagesIconQorbixIconShareWechatTimeline}
            onTap={() => this.share('WXCircle')}
          />
          <Target
            title={S.weChat}
            picture={R.assetsImagesIconQorbixIconShareWechat}
            onTap={() => this.share('WX')}
          />
        </div>
        <div class="ml-5 h-[0.5px] bg-faint" />
        <div class="grid h-[130px] grid-cols-4 px-2.5 pt-5 pb-[30px]">
          <Target
            title={S.copy_Link}
            picture={R.assetsImagesIconQorbixIconShareClipboard}
            onTap={() => this.copyLink()}
          />
        </div>
      </div>
    );
  }
}

function Target({ title, picture, onTap }: { title: string; picture: string; onTap: () => void }) {
  return (
    <Tappable class="flex flex-col items-center" onTap={onTap}>
      <img class="size-[60px] object-contain" src={picture} alt="" />
      <ZelvoText fontSize={13} textColorType="description">
        {title}
      </ZelvoText>
    </Tappable>
  );
}
