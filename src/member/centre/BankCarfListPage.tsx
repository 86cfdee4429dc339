import { withoutToast } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { RowsView } from '@/common/RowsView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { BankCardModel } from '@/models/BankCardModel';
import { wholeList } from '@/toolkit/PagedList';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { AddBankCardPage } from './AddBankCardPage';
import { BankCardEvent, BankCardRequest } from './BankCardRequest';

/** The list of the shopper's bank cards. */
export const BankCarfListPage = view(() => new BankCarfListPageState());

class BankCarfListPageState extends ViewState {
  private cards = wholeList((quiet) => new BankCardRequest().getBlankCardList({ ...withoutToast, quiet }));

  override initState() {
    this.cards.reload();
    follow(this, BankCardEvent, this.cards);
  }

  private async addCard() {
    await pageStack.push(<AddBankCardPage />).closed;
    this.cards.refresh();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="银行卡" />}
        body={
          <RowsView
            class="h-full"
            list={this.cards}
            footer={null}
            row={(card) => <BankCell key={card.card_id} card={card} />}
            empty={<ZelvoNoDataView text="暂未绑定银行卡" onTap={() => this.cards.reload()} />}
          />
        }
        bottomBar={
          <Tappable class="bg-action text-center text-white" onTap={() => this.addCard()}>
            <div class="leading-[50px]">新增银行卡</div>
          </Tappable>
        }
      />
    );
  }
}

const BankCell = ({ card }: { card: BankCardModel }) => (
  <div class="m-2.5 rounded-[10px] bg-linear-to-r from-action to-[#3d8dff] px-5 py-6 text-white">
    <div class="text-sm">{card.brank_name}</div>
    <div data-selectable class="mt-5 text-[23px] leading-7 font-bold break-all tabular-nums">
      {card.user_card}
    </div>
  </div>
);
