import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ask, askBy } from '@/common/ask';
import { fetched } from '@/common/fetched';
import { onOtherUser } from '@/common/onOtherUser';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoCommonBannerSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { HomeTouchModel } from '@/locallife/models/HomeTouchModel';
import { Loaded } from '@/toolkit/Loaded';
import type { RefreshLook } from '@/toolkit/RefreshController';
import { RefreshView, spinnerHeader } from '@/toolkit/RefreshView';
import { ViewState, view } from '@/toolkit/view';
import { Banners } from '../common/Banners';
import { AccountHeader } from './AccountHeader';
import { ArticleSection } from './ArticleSection';
import { Articles } from './Articles';
import { loadHomeAccount } from './loadHomeAccount';

/**
 * Loads the slides of the carousel on the home page. This endpoint also expects the login token in a `token` header.
 */
class HomeTouchRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'home/touch';

  protected override extraHeaders() {
    return { token: this.initToken() ?? '' };
  }
}

/** The pull-to-refresh header. It has the same colour as the app bar above it and the account section below it. */
const header: RefreshLook = {
  ...spinnerHeader,
  draw: (edge) => (
    <div class="flex size-full items-center justify-center bg-action text-white">
      {spinnerHeader.draw(edge)}
    </div>
  ),
};

/** The first tab of the nearby-stores edition, with the user's account, a carousel and articles. */
export const HomePage = view(() => new HomePageState());

class HomePageState extends ViewState {
  private articles = new Articles();
  private touch = new Loaded(() =>
    askBy(new HomeTouchRequest(), (request) => request.answer(HomeTouchModel), {
      quiet: true,
      toast: 'error',
      opensLogin: false,
    }),
  );

  override initState() {
    this.redrawWith(this.touch);
    // If the login has expired, the first load fails and the shopper becomes a guest. Try again then, because guests
    // can load this data too.
    onOtherUser(this, () => this.touch.value || this.loadData());
    this.loadData();
  }

  override didMount() {
    // Load the rest later, because the page can be shown without it.
    this.after(1500, () => {
      this.askForNews();
      import('./checkForUpdate').then(({ checkForUpdate }) => checkForUpdate(this)).catch(console.error);
      import('./homeTaps').catch(() => {});
    });
  }

  private loadData() {
    this.articles.reload();
    this.touch.reload();
  }

  /**
   * Requests news and advertisements. The home page is required to send this request, although it doesn't show the
   * response yet.
   */
  private askForNews() {
    ask('home/advnew', { page: 1, size: 10 }, { quiet: true, toast: 'error', opensLogin: false });
  }

  private refresh() {
    loadHomeAccount();
    this.loadData();
    this.askForNews();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar titleString="澄岚消费通" iconType="none" backgroundColor="var(--color-action)" />
        }
        body={
          <RefreshView class="h-full" header={header} onRefresh={() => this.refresh()}>
            <AccountHeader />
            <div class="mx-[15px]">
              <Banners
                banners={this.touch.value?.banner ?? []}
                class="aspect-[2.875]"
                delegate={ZelvoCommonBannerSwiperDelegate()}
                onTap={async (banner) => (await fetched(import('./homeTaps')))?.openBanner(banner)}
              />
            </div>
            <ArticleSection articles={this.articles} loadAgain={() => this.refresh()} />
          </RefreshView>
        }
      />
    );
  }
}
