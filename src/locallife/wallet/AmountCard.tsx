/** A card that shows the total of the rows below it. */
export const AmountCard = ({ label, amount }: { label: string; amount: string }) => (
  <div class="m-2.5 rounded-[10px] bg-WhiteColor p-5">
    <div class="text-[13px] text-TextHintColor">{label}</div>
    <div class="mt-1 min-h-[1lh] text-[30px] leading-tight font-bold break-all text-TextBlackColor">
      {amount}
    </div>
  </div>
);
