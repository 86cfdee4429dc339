import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { copyAndTell } from './copyAndTell';

// The mall doesn't provide tracking data yet, so this page shows the same example for every order.
const parcel = { orderNumber: '00232212', waybillNumber: '232323212', carrier: '顺达快递' };

interface LogisticsTimeLineModel {
  date: string;
  data: string;
}

/** The parcel's tracking events, newest first. */
const events: LogisticsTimeLineModel[] = [
  { date: '07-30 19:30', data: '快件已到达【天河体育西路服务点】，即将为您派送，请保持电话畅通' },
  { date: '07-28 06:30', data: '快件已离开【杭州分拨中心】，发往【广州分拨中心】' },
  { date: '07-26 18:30', data: '快件已到达【杭州分拨中心】，即将发往【广州分拨中心】' },
  { date: '07-25 10:30', data: '【顺达快递】已揽收快件' },
];

/** Shows the tracking events of a parcel. */
export function LogisticsPage() {
  return (
    <ZelvoScaffold
      class="bg-CommonBGColor"
      appBar={<ZelvoAppBar titleString="物流跟踪" />}
      body={
        <div class="flex h-full flex-col">
          <LogisticsInfoView />
          <ScrollView class="grow">
            <LogisticsTimeLineView />
            <div class="h-5" />
          </ScrollView>
        </div>
      }
    />
  );
}

function LogisticsInfoView() {
  const { orderNumber, waybillNumber, carrier } = parcel;
  return (
    <ZelvoCardShapedContainer class="px-[15px] py-2 text-sm leading-8 text-TextBlackColor">
      <div>订单编号：{orderNumber}</div>
      <div class="flex items-center">
        物流单号：{waybillNumber}
        <Tappable class="p-1.5" onTap={() => copyAndTell(waybillNumber)}>
          <div class="rounded-full bg-CommonBGColor px-2.5 text-xs leading-5 text-[#1476ff]">复制</div>
        </Tappable>
      </div>
      <div>运输方式：{carrier}</div>
    </ZelvoCardShapedContainer>
  );
}

function LogisticsTimeLineView() {
  return (
    <ZelvoCardShapedContainer class="px-[15px] py-2">
      {events.map(({ date, data }, index) => (
        <div key={date} class="flex gap-4">
          <div class="flex w-2.5 shrink-0 flex-col items-center">
            <div class={`h-[18px] w-px ${index ? 'bg-LineColor' : ''}`} />
            <div class="size-2.5 shrink-0 rounded-full bg-LineColor" />
            <div class={`w-px grow ${index < events.length - 1 ? 'bg-LineColor' : ''}`} />
          </div>
          <div class="py-2.5">
            <div class={`line-clamp-4 text-[15px] ${index ? 'text-TextHintColor' : 'text-TextBlackColor'}`}>
              {data}
            </div>
            <div class="mt-1 text-xs text-TextHintColor">{date}</div>
          </div>
        </div>
      ))}
    </ZelvoCardShapedContainer>
  );
}
