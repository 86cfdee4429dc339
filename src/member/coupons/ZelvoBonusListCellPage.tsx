import { RowsView } from '@/common/RowsView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import type { BonusModel } from '@/models/BonusModel';
import { S } from '@/texts/S';
import type { PagedList } from '@/toolkit/PagedList';
import { ViewState, view } from '@/toolkit/view';
import { ZelvoBonusListCellView } from './ZelvoBonusListCellView';
import type { BonusType } from './ZelvoBonusListPage';

interface BonusListCellPageProps {
  type: BonusType;
  coupons: PagedList<BonusModel>;
}

/**
 * A tab with some of the shopper's coupons, such as the expired ones. The coupons are reloaded whenever the tab opens.
 */
export const ZelvoBonusListCellPage = view(() => new BonusListCellPageState());

class BonusListCellPageState extends ViewState<BonusListCellPageProps> {
  override didMount() {
    this.props.coupons.reload();
  }

  build() {
    const { type, coupons } = this.props;
    return (
      <RowsView
        class="h-full"
        list={coupons}
        header={null}
        footer={null}
        row={(coupon, index) => <ZelvoBonusListCellView key={index} bonusModel={coupon} type={type} />}
        empty={<ZelvoNoDataView text={S.no_red_envelopes} onTap={() => coupons.reload()} />}
      />
    );
  }
}
