import type { ComponentChildren } from 'preact';
import { cornerOf, ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';

interface RecordRowProps {
  amount?: ComponentChildren;
  /** The text on the left, such as the date and the purpose. */
  children: ComponentChildren;
}

/** A row in a history, with an amount on the right. */
export const RecordRow = ({ amount, children }: RecordRowProps) => (
  <div class="flex items-center justify-between gap-3 px-[15px] py-3 text-[15px] text-TextBlackColor">
    <div class="min-w-0">{children}</div>
    <div class="shrink-0 text-[17px] font-bold text-action">{amount}</div>
  </div>
);

export const RecordTime = ({ children }: { children?: string }) => (
  <div class="text-xs text-TextHintColor">{children}</div>
);

/** A `RecordRow` in a card. The first and the last of the `count` rows have rounded corners. */
export const RecordCardRow = ({
  index,
  count,
  ...row
}: RecordRowProps & { index: number; count: number }) => (
  <ZelvoCardShapedContainer cardRoundedCorner={cornerOf(index, count)} autoShowBottomSeparatedLine>
    <RecordRow {...row} />
  </ZelvoCardShapedContainer>
);
