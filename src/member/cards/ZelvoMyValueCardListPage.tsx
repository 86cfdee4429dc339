import { follow } from '@/common/changes/follow';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { preload } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { ValueCardBoundEvent } from './cardEvents';
import { ValueCardList, valueCards } from './ValueCardList';
import { ZelvoMyValueCardListUsedUpAndExpiredPage } from './ZelvoMyValueCardListUsedUpAndExpiredPage';

/** The list of prepaid cards that the shopper can pay with. */
export const ZelvoMyValueCardListPage = view(() => new MyValueCardListPageState());

class MyValueCardListPageState extends ViewState {
  private cards = valueCards('usable');

  override initState() {
    this.cards.reload();
    follow(this, ValueCardBoundEvent, this.cards);
  }

  override didMount() {
    preload(this, pages.ZelvoMyValueCardBinddingNewPage);
  }

  /**
   * Opens the form that adds cards. If the shopper has added a card, the list reloads and scrolls to the top, where new
   * cards appear.
   */
  private async bind() {
    const isBound = await pageStack.push(<pages.ZelvoMyValueCardBinddingNewPage />).closed;
    if (isBound) this.cards.refresh({ fromFirst: true });
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar titleString={S.my_value_card} />}
        body={
          <ValueCardList
            cards={this.cards}
            typeOf={({ allow_recharge }) => (allow_recharge ? 'rechargeAble' : 'normal')}
            none={S.no_available_value_card}
          />
        }
        bottomBar={
          <div class="border-t border-hairline bg-WhiteColor">
            <div class="flex min-h-[50px] items-stretch divide-x divide-LineColor *:my-[5px]">
              <MenuButton
                icon={R.assetsImagesIconQorbixIconQorbixCashCardExpired}
                title={S.usedup_or_expired}
                onTap={() => pageStack.push(<ZelvoMyValueCardListUsedUpAndExpiredPage />)}
              />
              <MenuButton
                icon={R.assetsImagesIconQorbixIconQorbixCashCardGoBinding}
                title={S.bind_new_card}
                onTap={() => this.bind()}
              />
            </div>
          </div>
        }
      />
    );
  }
}

const MenuButton = ({ icon, title, onTap }: { icon: string; title: string; onTap: () => void }) => (
  <Tappable class="flex min-w-0 flex-1 items-center justify-center gap-1.5" onTap={onTap}>
    <AssetImage src={icon} color="var(--color-TextColor)" class="size-4" />
    <span class="truncate">{title}</span>
  </Tappable>
);
