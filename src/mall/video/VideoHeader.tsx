import { ZelvoSellerAvatarView } from '@/common/AvatarViews';
import { ExtendedText } from '@/kit/ExtendedText';
import { R } from '@/kit/R';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { VideoDetailLinkTypeGoodsModel } from './VideoDetailLinkTypeGoodsModel';

interface HeaderProps {
  goods: VideoDetailLinkTypeGoodsModel;
  onFollow: () => void;
}

/** Shows the product's name and its store. The shopper can expand a long name. */
export const VideoHeader = view(() => new VideoHeaderState());

class VideoHeaderState extends ViewState<HeaderProps> {
  private isFolded = true;

  private fold(isFolded: boolean) {
    this.setState(() => (this.isFolded = isFolded));
  }

  build() {
    const { goods, onFollow } = this.props;
    const { goods_name, shop_logo, seller_name, seller_id, is_follower } = goods;
    return (
      <div class="absolute inset-x-0 top-0 pt-[calc(var(--spacing-safe-top)+20px)] landscape:pt-safe-top">
        <div class="pr-[70px] pl-5 landscape:hidden">
          {this.isFolded ? (
            <ExtendedText
              text={goods_name}
              tail={
                <>
                  …{'  '}
                  <FoldingWord text="展开" onTap={() => this.fold(false)} />
                </>
              }
            />
          ) : (
            <div class="line-clamp-3">{goods_name}</div>
          )}
        </div>
        <div class="mt-2.5 flex h-[50px] items-center gap-2.5 pr-[70px] pl-5">
          <ZelvoSellerAvatarView logoUrl={shop_logo} width={35} height={35} />
          <div class="min-w-0 truncate text-sm">{seller_name}</div>
          {!!seller_id && <FollowButton isFollower={is_follower} onTap={onFollow} />}
          {!this.isFolded && (
            <div class="ml-auto shrink-0 landscape:hidden">
              <FoldingWord text="收起" onTap={() => this.fold(true)} />
            </div>
          )}
        </div>
      </div>
    );
  }
}

const FoldingWord = ({ text, onTap }: { text: string; onTap: () => void }) => (
  <Tappable class="-m-2.5 inline-block p-2.5 text-sm text-[#dddddd]" onTap={onTap}>
    {text}
  </Tappable>
);

const FollowButton = ({ isFollower, onTap }: { isFollower: boolean; onTap: () => void }) => (
  <Tappable class="-my-2 shrink-0 py-2 text-xs" onTap={onTap}>
    <div
      class={`flex min-h-[23px] items-center rounded-full px-[15px] ${isFollower ? 'bg-ToastColor' : 'bg-RedButtonColor'}`}
    >
      {!isFollower && (
        <AssetImage
          src={R.assetsImagesIconQorbixIconUserCollect}
          color="currentColor"
          class="-ml-1 size-[15px]"
        />
      )}
      {isFollower ? S.collected : S.collect}
    </div>
  </Tappable>
);
