import { ParallaxHead } from '@/toolkit/ParallaxHead';
import { Pinned } from '@/toolkit/Pinned';
import { ScrollView } from '@/toolkit/ScrollView';
import { TabController } from '@/toolkit/TabController';
import { TabStrip } from '@/toolkit/TabStrip';

const tabs = new TabController(2);

/** A head that scrolls away more slowly than the rows, and tabs that stay below the bar. */
export default function ParallaxHeadPiece() {
  return (
    <div class="flex h-full flex-col bg-white text-black">
      <div class="z-10 p-4 text-center font-bold shadow">bar</div>
      <ScrollView class="grow">
        <ParallaxHead class="h-80">
          <div class="flex h-full flex-col justify-between bg-linear-to-b from-sky-200 to-amber-200 p-4">
            <p>first line of the head</p>
            <p>last line of the head</p>
          </div>
        </ParallaxHead>
        <Pinned class="bg-white shadow">
          <TabStrip
            controller={tabs}
            labels={['商品', '点评']}
            class="h-12"
            tabClass="aria-selected:font-bold aria-selected:text-blue-600"
            markClass="h-[5px] w-full rounded-full bg-blue-600"
          />
        </Pinned>
        {Array.from({ length: 40 }, (_, row) => (
          <div key={row} class="border-b border-gray-200 p-3">
            row {row}
          </div>
        ))}
      </ScrollView>
    </div>
  );
}
