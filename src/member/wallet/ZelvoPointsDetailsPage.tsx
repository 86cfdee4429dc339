import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { mallList } from '@/common/mallList';
import { followUser } from '@/common/onOtherUser';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { UserInfoManager } from '@/core/UserInfoManager';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { loadUser } from './loadUser';
import { UserAccountIntegralRecordModel } from './UserAccountIntegralRecordModel';

class UserAccountIntegralRecordRequest extends ZelvoPagedRequest<
  UserAccountIntegralRecordModel,
  Params<'type'>
> {
  endpoint = 'user/account/integral/record';
  protected model = UserAccountIntegralRecordModel;
}

/** The page with the shopper's points, and a list of how they were earned and spent. */
export const ZelvoPointsDetailsPage = view(() => new ZelvoPointsDetailsPageState());

class ZelvoPointsDetailsPageState extends ViewState {
  private records = mallList(
    () => new UserAccountIntegralRecordRequest({ token: ZelvoBaseApp.getToken(), type: 'all' }),
    { failure: '请求失败' },
  );

  private user = new Loaded(loadUser);

  override initState() {
    this.records.reload();
    this.redrawWith(this.user);
    followUser(this, this.user);
  }

  build() {
    const { records } = this;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.points_details} />}
        body={
          <div class="flex h-full flex-col">
            <div class="relative flex min-h-[150px] shrink-0 flex-col items-center justify-center bg-ThemeColor text-white">
              <AssetImage
                src={ZelvoThemeAssets.usePictures('icon_qorbix_integral_bg')}
                fit="cover"
                class="absolute inset-0 size-full"
              />
              <div class="relative">{S.integral}</div>
              <b class="relative min-h-[1lh] text-[30px] leading-tight">
                {(this.user.value ?? UserInfoManager.userInfoModel)?.user_points}
              </b>
            </div>
            <div class="flex shrink-0 items-center justify-center gap-2.5 py-3 text-[15px] text-TextBlackColor before:h-px before:w-5 before:bg-TextHintColor after:h-px after:w-5 after:bg-TextHintColor">
              {S.points_details}
            </div>
            <RowsView
              class="min-h-0 grow"
              list={records}
              footer={listMoreFooter}
              row={(record, index) => <ZelvoPointsItemCellView key={index} record={record} />}
              empty={
                <ZelvoNoDataView text={S.no_content_yet} onTap={() => records.reload({ quiet: true })} />
              }
            />
          </div>
        }
      />
    );
  }
}

const ZelvoPointsItemCellView = ({ record }: { record: UserAccountIntegralRecordModel }) => {
  const isGain = record.change_type === 'increase';
  return (
    <div class="bg-WhiteColor pl-[15px]">
      <div class="border-b border-hairline py-2.5 pr-[15px]">
        <div class="flex items-start justify-between gap-3">
          <span class="line-clamp-2">{record.change_log}</span>
          <b class={`shrink-0 text-lg ${isGain ? 'text-TextRedColor' : 'text-TextBlackColor'}`}>
            {isGain ? '+' : '-'}
            {record.change_integral}
          </b>
        </div>
        <div class="truncate text-[13px] text-TextHintColor">{record.last_opreate_time}</div>
      </div>
    </div>
  );
};
