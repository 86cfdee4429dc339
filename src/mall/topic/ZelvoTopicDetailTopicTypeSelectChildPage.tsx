import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { S } from '@/texts/S';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';

interface TypeSelectProps {
  types: string[];
  /** The selected type, or undefined if all types are shown. */
  selected?: string;
  /** Called with the tapped type, even if it is already selected. Undefined stands for all types. */
  onSelect: (type?: string) => void;
  onClose: () => void;
}

/** A panel where the shopper chooses which type of product to show. The panel covers the topic's product list. */
export const ZelvoTopicDetailTopicTypeSelectChildPage = ({
  types,
  selected,
  onSelect,
  onClose,
}: TypeSelectProps) => (
  <div class="absolute inset-0 z-20 flex flex-col bg-ToastColor">
    <ScrollView pull={false} class="border-t border-LineColor bg-WhiteColor">
      {[undefined, ...types].map((type, index) => {
        const isSelected = type === selected;
        return (
          <Tappable
            key={index}
            role="option"
            aria-selected={isSelected}
            class="flex min-h-[50px] items-center justify-between gap-3 border-b border-hairline px-[15px] py-2 text-[15px] text-TextBlackColor aria-selected:text-TextRedColor"
            onTap={() => onSelect(type)}
          >
            {type ?? S.all}
            <ZelvoSelectorView isSelected={isSelected} size={20} />
          </Tappable>
        );
      })}
    </ScrollView>
    <Tappable class="min-h-0 flex-1" aria-label="关闭" onTap={onClose} />
  </div>
);
