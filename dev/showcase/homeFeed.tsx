import '../launched';
import { ZelvoHomeBottomGoodsView } from '@/barter/member/ZelvoHomeBottomGoodsView';
import { ZelvoHomeViewManager } from '@/barter/member/ZelvoHomeViewManager';
import { ZelvoSuggestGoodsListManager } from '@/barter/member/ZelvoSuggestGoodsListManager';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { HomeFeedView } from '@/mall/home/HomeFeedView';
import { ZelvoHomeBannerColorEvent } from '@/mall/home/ZelvoHomeCarouselCellView';
import { AppLocaleConfig } from '@/texts/S';
import { ViewState, view } from '@/toolkit/view';

await AppLocaleConfig.load('zh');

/** The home feed as a page of its own. Its bar has the same colour as the current banner. */
export default view(() => new HomeFeedPieceState());

class HomeFeedPieceState extends ViewState {
  private home = new ZelvoHomeViewManager();
  private color = '#ff1616';

  override initState() {
    this.listen(ZelvoHomeBannerColorEvent, ({ color }) => this.setState(() => (this.color = color)));
    this.home.feed.reload();
    ZelvoSuggestGoodsListManager.shared.getGoodsSuggestList('');
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="首页" backgroundColor={this.color} />}
        body={
          <ZelvoHomeBottomGoodsView>
            <LoadedView of={this.home.feed}>{(feed) => <HomeFeedView feed={feed} />}</LoadedView>
          </ZelvoHomeBottomGoodsView>
        }
      />
    );
  }
}
