import { FloatingHead } from '@/toolkit/FloatingHead';
import { LazyRows } from '@/toolkit/LazyRows';
import { ScrollView } from '@/toolkit/ScrollView';

/** A head that scrolls away and comes back, a strip that stays, and a thousand rows. */
export default function FloatingHeadPiece() {
  return (
    <div class="flex h-full flex-col bg-white text-black">
      <ScrollView class="grow">
        <FloatingHead pinned={<div class="bg-gray-300 p-3">strip</div>}>
          <div class="h-40 bg-gray-200 p-3">head</div>
        </FloatingHead>
        <LazyRows
          count={1000}
          row={(index) => (
            <div key={index} class="border-b border-gray-200 p-3">
              row {index}
            </div>
          )}
        />
      </ScrollView>
    </div>
  );
}
