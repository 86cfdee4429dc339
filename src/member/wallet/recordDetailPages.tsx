import type { ComponentChildren } from 'preact';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { ScrollView } from '@/toolkit/ScrollView';
import { DetailRow } from './DetailRow';
import type { UserAccountRecordModel } from './UserAccountRecordModel';
import { WithdrawalSteps } from './WithdrawalSteps';

interface RecordProps {
  record: UserAccountRecordModel;
}

export const ZelvoRechargeDetailPage = ({ record }: RecordProps) => (
  <DetailPage title={S.topup_details} label={S.recharge} amount={`+${record.amount}`} record={record} />
);

export const ZelvoWithdrawDetailPage = ({ record }: RecordProps) => (
  <DetailPage title={S.withdrawal_details} label={S.withdraw} amount={record.amount} record={record}>
    <WithdrawalSteps isCredited={record.is_paid !== '0'} />
  </DetailPage>
);

interface DetailPageProps extends RecordProps {
  title: string;
  label: string;
  amount: string;
  children?: ComponentChildren;
}

const DetailPage = ({ title, label, amount, record, children }: DetailPageProps) => (
  <ZelvoScaffold
    class="bg-WhiteColor"
    appBar={<ZelvoAppBar titleString={title} />}
    body={
      <ScrollView class="h-full">
        <div class="mx-5 flex flex-col gap-5 border-b border-hairline py-10">
          <div class="text-center">
            {label}
            <div class="mt-2.5 text-[30px] leading-tight font-bold break-all text-TextBlackColor">
              {amount}
            </div>
          </div>
          {children}
        </div>
        <div class="mx-5">
          <DetailRow name={S.types}>{record.type_lable}</DetailRow>
          <DetailRow name={S.time}>{record.add_time}</DetailRow>
        </div>
      </ScrollView>
    }
  />
);
