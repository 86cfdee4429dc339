import { askFor } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { onOtherUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLGoodsCollectionDelete } from '@/core/events/OLGoodsCollectionDelete';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { ZelvoUtilsPlugin } from '@/core/ZelvoUtilsPlugin';
import { FailedView } from '@/kit/FailedView';
import { R } from '@/kit/R';
import { VideoPlayer } from '@/kit/VideoPlayer';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { type Id, isObject } from '@/models/json';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { NetworkImage } from '@/toolkit/NetworkImage';
import { pageStack } from '@/toolkit/pageStack';
import { showActionSheet } from '@/toolkit/showActionSheet';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { VideoDetailLinkTypeGoodsModel as VideoGoods } from './VideoDetailLinkTypeGoodsModel';
import { VideoDetailModel } from './VideoDetailModel';
import { VideoGoodsCard } from './VideoGoodsCard';
import { VideoHeader } from './VideoHeader';
import { ZelvoBottomShareMenuView } from './ZelvoBottomShareMenuView';
import { ZelvoUserCollectUtil } from './ZelvoUserCollectUtil';
import { ZelvoVideoExtendFuctionView } from './ZelvoVideoExtendFuctionView';

/** Shows a store's video and the product in it. The video's id comes from the launch object's "params". */
export const ZelvoVideoDetailPage = view(() => new VideoDetailPageState());

class VideoDetailPageState extends ViewState {
  private videoId: Id = 0;
  private detail = new Loaded(() =>
    askFor(
      VideoDetailModel,
      'video/detail',
      { token: ZelvoBaseApp.getToken(), video_id: this.videoId },
      { failure: '请求失败', quiet: !!this.goods },
    ),
  );
  /** The product in the video, from the latest response that contained one. */
  private goods?: VideoGoods;
  private film?: HTMLVideoElement;
  /** True while the player's controls are shown. Meanwhile, all other buttons and texts on the video are hidden. */
  private showsControls = false;

  override initState() {
    const { params } = ZelvoBaseApp.getBaseMap();
    if (isObject(params)) this.videoId = parse.parseId(params.video_id);
    this.own(this.detail.listen(() => this.takeOver()));
    follow(this, StoreFollowEvent, this.detail);
    follow(this, OLGoodsCollectionDelete, this.detail);
    onOtherUser(this, () => this.detail.reload());
    this.route.backGuard = () => {
      this.leave();
      return true;
    };
    this.detail.reload();
  }

  private takeOver() {
    const goods = this.detail.value?.link_data;
    if (goods instanceof VideoGoods && goods.goods_id) this.goods = goods;
    this.setState();
  }

  /**
   * Pauses the video and closes the page. Without the pause, the sound could continue, because the app might keep the
   * web view running in the background.
   */
  private leave() {
    this.film?.pause();
    this.route.close();
  }

  private toggleFollow({ seller_id, is_follower }: VideoGoods) {
    const { requestFollowStore, requestUnFollowStore } = ZelvoUserCollectUtil;
    (is_follower ? requestUnFollowStore : requestFollowStore)(seller_id);
  }

  private turnCollected({ goods_id, collected }: VideoGoods) {
    const { requestFollowGoods, requestUnFollowGoods } = ZelvoUserCollectUtil;
    (collected ? requestUnFollowGoods : requestFollowGoods)(goods_id);
  }

  /** @param index The tab of the product page: 0 for the product, 2 for its reviews. */
  private openGoods({ goods_id, activity_type }: VideoGoods, index: 0 | 2) {
    pageStack.push(
      <pages.ZelvoGoodsDetailPage goodsId={goods_id} activityType={activity_type} index={index} />,
    );
  }

  private share({ goods_name, seller_name, share_link, img }: VideoGoods) {
    const menu = (
      <ZelvoBottomShareMenuView
        shareTitle={goods_name}
        shareContent={`${seller_name}出售的${goods_name}很不错，来看看吧!${share_link}`}
        shareImage={img?.thumb}
        shareUrl={share_link}
      />
    );
    showActionSheet({ actions: [{ text: menu, keepOpen: true }], cancel: S.cancel });
  }

  build() {
    const { video_url, video_thumb } = this.detail.value ?? {};
    return (
      <ZelvoScaffold
        body={
          <div class="relative h-full overflow-hidden">
            <NetworkImage url={video_thumb} class="absolute -inset-2 blur-[3px]" />
            <div class="absolute inset-0 bg-[#15151594]" />
            {video_url && this.player(video_url)}
            {this.detail.state === 'failed' && !this.detail.value && (
              // This page is dark in both themes.
              <div class="absolute inset-0 bg-CommonBGColor" data-look="night">
                <FailedView again={() => this.detail.reload()} />
              </div>
            )}
            {this.goods && this.about(this.goods)}
            <Tappable
              class="absolute top-[calc(var(--spacing-safe-top)+10px)] right-2.5 p-2.5"
              aria-label="关闭"
              onTap={() => this.leave()}
            >
              <AssetImage src={R.assetsImagesIconQorbixIconClose} color="white" class="size-5" />
            </Tappable>
          </div>
        }
      />
    );
  }

  private player(url: string) {
    return (
      <VideoPlayer
        url={url}
        loop
        class="absolute inset-0"
        filmClass="absolute inset-0 top-[calc(var(--spacing-safe-top)+130px)] items-start landscape:top-0"
        onVideo={(film) => {
          this.film = film;
        }}
        onChanged={(isShown) => this.setState(() => (this.showsControls = isShown))}
        onFullscreen={() => void new ZelvoUtilsPlugin().orientationChange().catch(() => {})}
      />
    );
  }

  /** Returns the buttons and texts that are shown on top of the video. Taps outside the buttons reach the player. */
  private about(goods: VideoGoods) {
    return (
      <div
        class={`pointer-events-none absolute inset-0 text-TextWhiteColor text-shadow-sm text-shadow-black/60 **:data-tappable:pointer-events-auto ${
          this.showsControls ? 'invisible' : ''
        }`}
      >
        <VideoHeader goods={goods} onFollow={() => this.toggleFollow(goods)} />
        <ZelvoVideoExtendFuctionView
          videoDetailGoodsModel={goods}
          onCollectTap={() => this.turnCollected(goods)}
          onCommentTap={() => this.openGoods(goods, 2)}
          onShareTap={() => this.share(goods)}
        />
        <VideoGoodsCard
          goods={goods}
          onTap={() => this.openGoods(goods, 0)}
          onCommentTap={() => this.openGoods(goods, 2)}
        />
      </div>
    );
  }
}
