import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { isObject } from '@/models/json';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { NetworkImage } from '@/toolkit/NetworkImage';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

/** Advertisements of the launch object's "params", one after another over the app's own screen. */
export const ZelvoHomeAdPopPage = view(() => new HomeAdPopPageState());

class HomeAdPopPageState extends ViewState {
  private index = 0;

  override initState() {
    this.route.backGuard = () => {
      this.next();
      return true;
    };
  }

  private get advertisements() {
    const { params } = ZelvoBaseApp.getBaseMap();
    const adsense = isObject(params) ? params.adsense : undefined;
    return Array.isArray(adsense) ? adsense.filter(isObject) : [];
  }

  private next() {
    if (this.index < this.advertisements.length - 1) this.setState(() => this.index++);
    else if (pageStack.canPop) this.route.close();
    // It is the app that takes the view away.
    else new ZelvoNativePagePlugin().notifyClose();
  }

  private open = oneAtATime(async (link: string) => {
    if (link === 'HOME_AD_NEW_GIFT_OPEN_TYPE') await pageStack.push(<pages.ZelvoNewGiftPage />).closed;
    else new ZelvoNativePagePlugin().gotoNativePageOpenType({ url: link });
    this.next();
  });

  build() {
    const advertisement = this.advertisements[this.index];
    const picture = parse.parseString(advertisement?.adImage);
    return (
      <ZelvoScaffold
        class="bg-transparent"
        body={
          // Another one is another place: a second tap was meant for the one before.
          <div key={this.index} class="flex h-full flex-col justify-center bg-black/34">
            <Tappable class="mr-[15px] self-end p-2.5" aria-label="关闭" onTap={() => this.next()}>
              <AssetImage src={R.assetsImagesIconQorbixIconQorbixAdClose} class="size-[25px]" />
            </Tappable>
            {advertisement && (
              <Tappable
                // Only what is seen can be tapped.
                class="pointer-events-none [&_img]:pointer-events-auto"
                aria-label="查看活动"
                onTap={() => this.open(parse.parseString(advertisement.adUrl))}
              >
                {picture === 'HOME_AD_NEW_GIFT_IMG' ? (
                  <AssetImage src={R.assetsImagesIconQorbixIconNewCustomerAd} class="aspect-square w-full" />
                ) : (
                  <NetworkImage
                    url={picture}
                    fit="contain"
                    class="max-h-[80vh] w-full"
                    // The cross stays clear of where the picture comes: who aims at it doesn't open the advertisement.
                    loading={<div class="h-[80vh]" />}
                    failed={null}
                  />
                )}
              </Tappable>
            )}
          </div>
        }
      />
    );
  }
}
