/** A row with a label and its value. */
export const DetailRow = ({ name, children }: { name: string; children?: string }) => (
  <div class="flex flex-wrap gap-x-5 py-[15px] text-[15px]">
    <div class="text-TextHintColor">{name}</div>
    <div class="ml-auto max-w-full text-right text-TextBlackColor">{children}</div>
  </div>
);
