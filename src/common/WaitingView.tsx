import { Spinner } from '@/toolkit/Spinner';

/** Stands where a page's content will be. A quick answer comes before it is seen, and one spinner is enough. */
export const WaitingView = () => (
  <div class="flex h-full items-center justify-center py-10 text-ThemeColor animate-[late_150ms_300ms_backwards] under-loading:invisible">
    <Spinner class="size-[25px] border-3" />
  </div>
);
