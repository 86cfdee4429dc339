/** What is known of something, under its name. */
export const DetailRow = ({ name, children }: { name: string; children?: string }) => (
  <div class="flex justify-between gap-5 py-[15px] text-[15px]">
    <div class="shrink-0 text-TextHintColor">{name}</div>
    <div class="min-w-0 text-right break-words text-TextBlackColor">{children}</div>
  </div>
);
