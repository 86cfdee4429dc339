import { S } from '@/texts/S';
import { ZelvoNoDataView } from './ZelvoNoDataView';

interface FailedViewProps {
  /** Called when the shopper taps to try again. */
  again: () => void;
  /** The reason for the failure, if it is known. */
  text?: string;
}

/** Shown in place of content that couldn't be loaded. The shopper can tap it to try again. */
export const FailedView = ({ again, text = S.no_data }: FailedViewProps) => (
  <ZelvoNoDataView text={text} onTap={again}>
    <svg
      viewBox="0 0 24 24"
      class="mt-3 h-8 w-16 shrink-0 rounded-full border border-LineColor fill-none stroke-current stroke-2 p-1.5 text-TextHintColor"
      stroke-linecap="round"
      stroke-linejoin="round"
    >
      <title>{''}</title>
      <path d="M19.5 12a7.5 7.5 0 1 1-2.2-5.3L20 9.5M20 4.5v5h-5" />
    </svg>
  </ZelvoNoDataView>
);
