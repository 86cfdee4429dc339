import { UserValuecardAccountLogRequest } from '@/api/UserValuecardAccountLogRequest';
import { UserValuecardRequest } from '@/api/UserValuecardRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { ValueCardBoundEvent } from '@/core/events/ValueCardBoundEvent';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import type { ValueCardModel } from '@/models/ValueCardModel';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { RefreshList } from '@/toolkit/RefreshList';
import { StatefulView, ViewState } from '@/toolkit/view';
import { CardSecret } from './CardSecret';
import { rechargeValueCard } from './rechargeValueCard';
import { showValueCardLog } from './showValueCardLog';
import { type MyValueCardListCellType, ZelvoMyValueCardListCellView } from './ZelvoMyValueCardListCellView';

interface ValueCardListProps {
  type: 'usable' | 'invalid';
  /** Says that there are no such cards. */
  none: string;
}

/** The shopper's value cards that can still be used, or those that can't. */
export class ValueCardList extends StatefulView<ValueCardListProps> {
  createState() {
    return new ValueCardListState();
  }
}

class ValueCardListState extends ViewState<ValueCardList> {
  private cards = mallList(
    () => new UserValuecardRequest({ token: ZelvoBaseApp.getToken(), type: this.props.type }),
    { id: (card) => card.value_card_id, failure: '请求失败' },
  );
  /** What was typed to recharge a card is there again until the list is loaded anew. */
  private secrets = new WeakMap<ValueCardModel, CardSecret>();
  /** The card whose log is on its way. */
  private logged?: ValueCardModel;

  override initState() {
    this.cards.reload();
    this.listenWhenSeen(ValueCardBoundEvent, () => this.cards.reload({ fromFirst: true }));
  }

  private typeOf({ allow_recharge, status }: ValueCardModel): MyValueCardListCellType {
    if (this.props.type === 'usable') return allow_recharge ? 'rechargeAble' : 'normal';
    return status === 'expired' ? 'expired' : 'usedUp';
  }

  private showLog = oneAtATime(async (card: ValueCardModel) => {
    this.setState(() => {
      this.logged = card;
    });
    const { value_card_id } = card;
    const request = new UserValuecardAccountLogRequest({ token: ZelvoBaseApp.getToken(), value_card_id });
    const log = await request.getPage(1);
    this.setState(() => {
      this.logged = undefined;
    });
    if (!this.isOnTop) return;
    if (log) showValueCardLog(card, log.items);
    else tellFailure(request, { failure: '请求失败' });
  });

  private recharge(card: ValueCardModel) {
    const secret = this.secrets.get(card) ?? new CardSecret();
    this.secrets.set(card, secret);
    rechargeValueCard(this, { card, secret, onRecharged: () => this.cards.reload() });
  }

  build() {
    const { cards } = this;
    const none = (text: string) => <ZelvoNoDataView text={text} onTap={() => cards.reload()} />;
    return (
      <RefreshList
        class="h-full"
        list={cards}
        footer={listMoreFooter}
        row={(card) => (
          <ZelvoMyValueCardListCellView
            key={card.value_card_id}
            valueCardModel={card}
            cashCardType={this.typeOf(card)}
            isLoadingLog={card === this.logged}
            onLogTap={() => this.showLog(card)}
            onValueCardRechargeTap={() => this.recharge(card)}
          />
        )}
        empty={none(this.props.none)}
        failed={none(S.no_data)}
      />
    );
  }
}
