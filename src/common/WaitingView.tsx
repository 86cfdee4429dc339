import { Spinner } from '@/toolkit/Spinner';

/**
 * The spinner that is shown while a page's content loads. It appears only after 0.3 s, because most requests are
 * faster. It is hidden while the loading layer shows a spinner of its own.
 */
export const WaitingView = () => (
  <div class="flex h-full items-center justify-center py-10 text-ThemeColor animate-[late_150ms_300ms_backwards] under-loading:invisible">
    <Spinner class="size-[25px] border-3" />
  </div>
);
