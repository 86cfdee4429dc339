import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

interface OLMallHomeBrowseViewProps {
  avatars: string[];
  /** How many people follow the mall. */
  count: string;
}

/** The positions and sizes of the followers' pictures. The pictures overlap, and the last one is on top. */
const places = ['top-5 left-0 size-5', 'top-0 left-5 size-[30px]', 'top-[15px] left-5 size-10'];

/** Shows how many people follow the mall, and a button that opens the shopper's browsing history. */
export const OLMallHomeBrowseView = ({ avatars, count }: OLMallHomeBrowseViewProps) => (
  <div class="flex min-h-[70px] items-center gap-2.5 rounded-[10px] bg-WhiteColor px-2.5 py-1">
    <div class="relative size-[60px] shrink-0">
      {avatars.slice(0, places.length).map((url, index) => (
        <ZelvoCacheNetImageView
          key={index}
          url={url}
          class={`absolute rounded-full border-2 border-WhiteColor ${places[index]}`}
        />
      ))}
    </div>
    <div class="min-w-0 grow">
      <div class="text-[15px] font-bold text-TextBlackColor">{count}人已关注</div>
      <div class="text-[11px] text-TextHintColor">更多精选商品等您兑换</div>
    </div>
    <Tappable
      class="flex min-h-7 shrink-0 items-center gap-1 rounded-full border border-LineColor px-2.5 text-xs font-semibold text-DarkGoldColor"
      onTap={openHistory}
    >
      我的足迹
      <svg viewBox="0 0 8 12" class="h-2.5 w-[7px] fill-none stroke-current stroke-2">
        <path d="m1.5 1.5 4.5 4.5-4.5 4.5" />
      </svg>
    </Tappable>
  </div>
);

function openHistory() {
  if (ZelvoBaseApp.getToken()) pageStack.push(<pages.ZelvoGoodsBrowseHistoryPage />);
  else ZelvoBaseApp.showAndDismiss('normal', '请先登录');
}
