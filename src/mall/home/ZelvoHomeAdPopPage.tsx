import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { isObject, type JsonObject } from '@/models/json';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { NetworkImage } from '@/toolkit/NetworkImage';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack, type Route } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

/**
 * Reserves space while the picture is loading. Without this space, the close button would move when the picture
 * appears, and a tap on the button could hit the picture instead.
 */
const place = <div class="h-[80vh]" />;

/** Shows the advertisements from the launch object's "params" one after another, on top of the app's own screen. */
export const ZelvoHomeAdPopPage = view(() => new HomeAdPopPageState());

class HomeAdPopPageState extends ViewState {
  private index = 0;
  private advertisements: JsonObject[] = [];
  /** The gift page, if the current advertisement has opened it. */
  private gift?: Route;

  override initState() {
    const { params } = ZelvoBaseApp.getBaseMap();
    const adsense = isObject(params) ? params.adsense : undefined;
    if (Array.isArray(adsense)) this.advertisements = adsense.filter(isObject);
    this.route.backGuard = () => {
      this.next();
      return true;
    };
  }

  private next() {
    if (this.index < this.advertisements.length - 1) this.setState(() => this.index++);
    else if (pageStack.canPop) this.route.close();
    // No other page is open, so the app has to close the module.
    else new ZelvoNativePagePlugin().notifyClose();
  }

  private open = oneAtATime(async (link: string) => {
    if (link === 'HOME_AD_NEW_GIFT_OPEN_TYPE') {
      this.gift = pageStack.push(<pages.ZelvoNewGiftPage />);
      await this.gift.closed;
      this.gift = undefined;
    } else new ZelvoNativePagePlugin().gotoNativePageOpenType({ url: link });
    this.next();
  });

  private close() {
    // The `open` method shows the next advertisement once the gift page has closed.
    if (this.gift) this.gift.close();
    else this.next();
  }

  build() {
    const advertisement = this.advertisements[this.index];
    const picture = parse.parseString(advertisement?.adImage);
    return (
      <ZelvoScaffold
        class="bg-transparent"
        body={
          // The key creates new elements for each advertisement, so that a double tap on one advertisement doesn't
          // affect the next.
          <div key={this.index} class="flex h-full flex-col justify-center bg-black/34">
            <Tappable class="mr-[15px] self-end p-2.5" aria-label="关闭" onTap={() => this.close()}>
              <AssetImage src={R.assetsImagesIconQorbixIconQorbixAdClose} class="size-[25px]" />
            </Tappable>
            {!advertisement && place}
            {advertisement && (
              <Tappable
                // Only the picture can be tapped, not the empty space around it.
                class="pointer-events-none [&_img]:pointer-events-auto"
                aria-label="查看活动"
                onTap={() => this.open(parse.parseString(advertisement.adUrl))}
              >
                {picture === 'HOME_AD_NEW_GIFT_IMG' ? (
                  <AssetImage
                    src={R.assetsImagesIconQorbixIconNewCustomerAd}
                    class="mx-auto aspect-square w-[min(100%,80vh)]"
                  />
                ) : (
                  <NetworkImage
                    url={picture}
                    fit="contain"
                    class="max-h-[80vh] w-full"
                    loading={place}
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
