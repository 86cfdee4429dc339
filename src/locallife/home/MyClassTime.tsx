import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { WaitingView } from '@/common/WaitingView';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { UserLasshourRequest } from '../api/walletRequests';
import { followAccount, loadUserIndex } from '../common/loadUserIndex';
import { RecordCardRow, RecordTime } from '../wallet/RecordRow';

/** The page with the user's class hours and their history. Class hours can be exchanged for courses. */
export const MyClassTime = view(() => new MyClassTimeState());

class MyClassTimeState extends ViewState {
  private records = mallList(() => new UserLasshourRequest(), { covers: 'nothing', failure: null });
  /** The user's account. It contains the total number of class hours. */
  private account = new Loaded(() => loadUserIndex({ quiet: true }));

  override initState() {
    followAccount(this);
    this.own(this.account.comeWith(this.records));
    this.records.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="我的课时" />}
        body={
          <RowsView
            class="h-full"
            list={this.records}
            header={null}
            row={({ status_time, msg, lass_hour }, index) => (
              <RecordCardRow index={index} count={this.records.items.length} amount={lass_hour}>
                <RecordTime>{status_time}</RecordTime>
                {msg}
              </RecordCardRow>
            )}
            waiting={<WaitingView />}
          >
            <div class="relative m-2.5 mb-0">
              <AssetImage src={R.assetsImagesIconZupoIconMyClassTimeBg} class="w-full" />
              <div class="absolute inset-0 flex flex-col justify-center px-5 text-[#111111]">
                <div class="text-[13px] opacity-60">我的总课时</div>
                <div class="mt-1 text-[30px] leading-tight font-bold">
                  {HomeUserIndexRequest.amountText('lass_hour')}
                </div>
              </div>
            </div>
          </RowsView>
        }
      />
    );
  }
}
