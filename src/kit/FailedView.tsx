import { S } from '@/texts/S';
import { ZelvoNoDataView } from './ZelvoNoDataView';

interface FailedViewProps {
  /** Asks once more. */
  again: () => void;
  /** Why, if anybody knows. */
  text?: string;
}

/** Stands in place of what couldn't be loaded; a tap asks for it again. */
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
