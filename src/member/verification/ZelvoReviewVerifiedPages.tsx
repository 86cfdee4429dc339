import { askBy } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoViewConfig } from '@/kit/ZelvoViewConfig';
import type { UserInfoModel } from '@/models/UserInfoModel';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { DetailRow } from '../wallet/DetailRow';
import { UserAccountRealnameVerifyModel } from './UserAccountRealnameVerifyModel';
import { UserAccountRealnameVerifyRequest } from './UserAccountRealnameVerifyRequest';

/** The page with the shopper's application for real-name verification. It also shows the status of the review. */
export const ZelvoReviewVerifiedPages = view(() => new ZelvoReviewVerifiedPagesState());

class ZelvoReviewVerifiedPagesState extends ViewState<{ userModel?: UserInfoModel }> {
  private record = new Loaded(() => this.getUserAccountRealnameVerify());

  override initState() {
    this.record.reload();
  }

  private async getUserAccountRealnameVerify() {
    const { userModel } = this.props;
    // If the shopper hasn't applied yet, show an empty application.
    if (!userModel?.real_name_verifyInfo) return new UserAccountRealnameVerifyModel();
    const request = new UserAccountRealnameVerifyRequest({
      token: ZelvoBaseApp.getToken(),
      user_id: userModel.id,
      real_id: userModel.real_name_verifyInfo.real_id,
    });
    const detail = () => (request.isSuccess() ? request.getDetail() : undefined);
    return askBy(request, detail, { quiet: true, failure: '请求失败' });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.verified} />}
        body={<LoadedView of={this.record}>{(record) => <Review record={record} />}</LoadedView>}
      />
    );
  }
}

const Review = ({ record }: { record: UserAccountRealnameVerifyModel }) => (
  <ScrollView class="h-full">
    <div class="bg-WhiteColor">
      <Steps status={record.verify_status} />
      <div class="border-t border-hairline px-[15px]">
        <DetailRow name={S.actual_name}>{record.real_name}</DetailRow>
        <DetailRow name={S.identification_number}>{record.identity_number}</DetailRow>
        <DetailRow name={S.bank_name}>{record.bank_name}</DetailRow>
        <DetailRow name={S.bank_card_number}>{record.bank_card}</DetailRow>
      </div>
    </div>
  </ScrollView>
);

/**
 * The number of completed steps for each status. For any other status, only the first step counts as completed, and the
 * other steps are shown without their numbers.
 */
const doneSteps: Record<number, number> = { 0: 1, 1: 1, 2: 2, 3: 3 };

function Steps({ status }: { status: number }) {
  const done = doneSteps[status] ?? 1;
  return (
    <div class="grid grid-cols-3 gap-x-1.5 px-2.5 py-5 text-center text-xs">
      {[S.submit_certification, S.under_review, S.authentication_successful].map((label, index) => (
        <div key={index} class="relative flex flex-col items-center gap-2">
          {index > 0 && (
            <div
              class={`absolute top-[15px] right-[calc(50%+20px)] h-px w-[calc(100%-40px)] ${
                index === 1 || status === 3 ? 'bg-ThemeColor' : 'bg-LineColor'
              }`}
            />
          )}
          <div class="h-[30px]">
            {(index === 0 || status in doneSteps) && (
              <Marker number={index + 1} isDone={index < done} isCurrent={index === done} />
            )}
          </div>
          {label}
        </div>
      ))}
    </div>
  );
}

const Marker = ({ number, isDone, isCurrent }: { number: number; isDone: boolean; isCurrent: boolean }) => (
  <div
    class="flex size-[30px] items-center justify-center rounded-full bg-LineColor"
    aria-current={isCurrent ? 'step' : undefined}
  >
    {isDone ? (
      // This icon is larger than the numbered circles, because the picture has a transparent margin.
      <AssetImage src={ZelvoViewConfig.selectedIcon} class="size-6" />
    ) : (
      <div
        class={`flex size-5 items-center justify-center rounded-full text-white ${isCurrent ? 'bg-ThemeColor' : 'bg-TextHintColor'}`}
      >
        {number}
      </div>
    )}
  </div>
);
