import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { ViewState, view } from '@/toolkit/view';
import { ValueCardList, valueCards } from './ValueCardList';

/** The list of the shopper's used-up and expired prepaid cards. */
export const ZelvoMyValueCardListUsedUpAndExpiredPage = view(() => new UsedUpAndExpiredPageState());

class UsedUpAndExpiredPageState extends ViewState {
  private cards = valueCards('invalid');

  override initState() {
    this.cards.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.usedup_or_expired_card} />}
        body={
          <ValueCardList
            cards={this.cards}
            typeOf={({ status }) => (status === 'expired' ? 'expired' : 'usedUp')}
            none={S.no_value_card}
          />
        }
      />
    );
  }
}
