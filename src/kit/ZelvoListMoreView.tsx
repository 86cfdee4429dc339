import type { RefreshLook } from '@/toolkit/RefreshController';
import { Spinner } from '@/toolkit/Spinner';
import { ZelvoViewConfig } from './ZelvoViewConfig';

/** Shown at the bottom of a list while the next page is loading. */
export function ZelvoListMoreView() {
  return (
    <div class="flex items-center justify-center gap-2 p-2.5">
      {ZelvoViewConfig.loadMoreTitle}
      <Spinner class="size-4" />
    </div>
  );
}

/** The `footer` of a `RefreshList` that says 'loading' below the rows while the next page loads. */
export const listMoreFooter: RefreshLook = {
  extent: 42,
  trigger: 0,
  finishedMs: 0,
  draw: ({ stage }) => stage === 'busy' && <ZelvoListMoreView />,
};
