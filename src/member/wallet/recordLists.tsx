import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { follow } from '@/common/changes/follow';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { WalletEvent } from '@/core/events/WalletEvent';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { ViewState, view } from '@/toolkit/view';
import { monthHeader } from './monthHeader';
import { ZelvoRechargeDetailPage, ZelvoWithdrawDetailPage } from './recordDetailPages';
import { UserAccountRecordModel } from './UserAccountRecordModel';
import { ZelvoRecordListItemCellView } from './ZelvoRecordListItemCellView';

class UserAccountRecordRequest extends ZelvoPagedRequest<UserAccountRecordModel, Params<'type'>> {
  endpoint = 'user/account/record';
  protected model = UserAccountRecordModel;
}

export const ZelvoRechargeRecordCellPage = () => <RecordList type="deposit" page={ZelvoRechargeDetailPage} />;
export const ZelvoWithdrawRecordCellPage = () => <RecordList type="raply" page={ZelvoWithdrawDetailPage} />;

interface RecordListProps {
  type: 'deposit' | 'raply';
  /** The page that opens when the shopper taps a record. */
  page: typeof ZelvoRechargeDetailPage;
}

const RecordList = view(() => new RecordListState());

class RecordListState extends ViewState<RecordListProps> {
  private records = mallList(
    () => new UserAccountRecordRequest({ token: ZelvoBaseApp.getToken(), type: this.props.type }),
    { id: (record) => record.account_id, failure: '请求失败' },
  );

  override initState() {
    this.records.reload();
    follow(this, WalletEvent, this.records, ({ kind }) => kind === this.props.type);
  }

  build() {
    const { records } = this;
    const { page: Page } = this.props;
    return (
      <RowsView
        class="h-full"
        list={records}
        footer={listMoreFooter}
        row={(record, index) => (
          <ZelvoRecordListItemCellView
            key={record.account_id || index}
            record={record}
            month={monthHeader(record, records.items[index - 1])}
            onTap={() => pageStack.push(<Page record={record} />)}
          />
        )}
        empty={<ZelvoNoDataView text={S.no_content_yet} onTap={() => records.reload({ quiet: true })} />}
      />
    );
  }
}
