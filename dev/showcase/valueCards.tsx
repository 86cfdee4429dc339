import '../launched';
import { MyValueCardDialog } from '@/member/cards/MyValueCardDialog';
import { ValueCardModel } from '@/member/cards/ValueCardModel';
import {
  type MyValueCardListCellType,
  ZelvoMyValueCardListCellView,
} from '@/member/cards/ZelvoMyValueCardListCellView';
import { ViewState, view } from '@/toolkit/view';
import { ShowcasePage } from '../ShowcasePage';

const kinds: MyValueCardListCellType[] = ['normal', 'rechargeAble', 'usedUp', 'expired'];

const card = new ValueCardModel({
  ...{ value_card_sn: '6688 2026 4101', value: 100, card_money: 1234.567, allow_recharge: 1 },
  ...{ label_avaliable_store: '全场通用', label_avaliable_goods: '特价商品除外' },
  formatted_expired_time: '2029-01-30 23:59:59',
});

/** Every kind of value card. Tapping a card selects it. The buttons on it open dialogs with and without a title. */
export default view(() => new ValueCardsState());

class ValueCardsState extends ViewState {
  private selected?: MyValueCardListCellType;

  build() {
    return (
      <ShowcasePage title="储值卡">
        {kinds.map((kind) => (
          <ZelvoMyValueCardListCellView
            key={kind}
            valueCardModel={card}
            cashCardType={kind}
            isSelected={kind === this.selected}
            onTap={() => this.setState(() => (this.selected = kind))}
            onLogTap={() =>
              MyValueCardDialog.show({
                ...{ title: kind, isShowCloseButton: true, isShowSeparator: true },
                ...{ cancelTitle: '取消', confirmTitle: '确定' },
              })
            }
            onValueCardRechargeTap={() =>
              MyValueCardDialog.show({ isCloseTapOnBlank: true, insertView: <div class="p-5">{kind}</div> })
            }
          />
        ))}
      </ShowcasePage>
    );
  }
}
