import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { tellFailure } from '@/common/ask';
import { fetched } from '@/common/fetched';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { latestTap } from '@/toolkit/latestTap';
import type { PagedList } from '@/toolkit/PagedList';
import { ViewState, view } from '@/toolkit/view';
import type { CardSecret } from './CardSecret';
import { showValueCardLog } from './showValueCardLog';
import { UserValuecardRequest } from './UserValuecardRequest';
import { ValueCardLogModel } from './ValueCardLogModel';
import type { ValueCardModel } from './ValueCardModel';
import { type MyValueCardListCellType, ZelvoMyValueCardListCellView } from './ZelvoMyValueCardListCellView';

class UserValuecardAccountLogRequest extends ZelvoPagedRequest<ValueCardLogModel, Params<'value_card_id'>> {
  endpoint = 'user/valuecard/account/log';
  protected model = ValueCardLogModel;
}

/** Creates a list of the shopper's prepaid cards: either the usable ones, or the used-up and expired ones. */
export const valueCards = (type: 'usable' | 'invalid') =>
  mallList(() => new UserValuecardRequest({ token: ZelvoBaseApp.getToken(), type }), {
    id: (card) => card.value_card_id,
    failure: '请求失败',
  });

interface ValueCardListProps {
  cards: PagedList<ValueCardModel>;
  typeOf: (card: ValueCardModel) => MyValueCardListCellType;
  /** Text that is shown if the list is empty. */
  none: string;
}

/** A list of prepaid cards. The shopper can open a log of each card's payments, and top up some of the cards. */
export const ValueCardList = view(() => new ValueCardListState());

class ValueCardListState extends ViewState<ValueCardListProps> {
  /** The texts that the shopper has typed into each card's top-up dialog. They are kept until the list is reloaded. */
  private secrets = new WeakMap<ValueCardModel, CardSecret>();
  /** The card whose log is being loaded. */
  private logged?: ValueCardModel;

  private showLog = latestTap(
    async (card: ValueCardModel) => {
      this.setState(() => (this.logged = card));
      const { value_card_id } = card;
      const request = new UserValuecardAccountLogRequest({ token: ZelvoBaseApp.getToken(), value_card_id });
      return { request, log: await request.getPage(1) };
    },
    ({ request, log }, card) => {
      this.setState(() => (this.logged = undefined));
      if (!this.isOnTop) return;
      if (log) showValueCardLog(card, log.items);
      else tellFailure(request, { failure: '请求失败' });
    },
  );

  private recharge = latestTap(
    (_: ValueCardModel) => fetched(import('./rechargeValueCard')),
    (code, card) => {
      if (!code) return;
      const secret = this.secrets.get(card) ?? code.newSecret();
      this.secrets.set(card, secret);
      code.rechargeValueCard(card, secret);
    },
  );

  build() {
    const { cards, typeOf } = this.props;
    return (
      <RowsView
        class="h-full"
        list={cards}
        footer={listMoreFooter}
        row={(card) => (
          <ZelvoMyValueCardListCellView
            key={card.value_card_id}
            valueCardModel={card}
            cashCardType={typeOf(card)}
            isLoadingLog={card === this.logged}
            onLogTap={() => this.showLog(card)}
            onValueCardRechargeTap={() => this.recharge(card)}
          />
        )}
        empty={<ZelvoNoDataView text={this.props.none} onTap={() => cards.reload()} />}
      />
    );
  }
}
