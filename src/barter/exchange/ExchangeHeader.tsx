import type { ComponentChildren } from 'preact';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { Sort } from '../api/BarterGoodsShopClassRequest';
import type { BarterGoodsCategoryModel } from '../models/barterCategories';

/**
 * The selected category and sort order. The list can be sorted by price (`shieldType`) and by distance at the same
 * time.
 */
export interface ExchangeFilter {
  shieldType?: Sort;
  distance?: Sort;
  cat_id?: Id;
}

interface ExchangeHeaderProps {
  filter: ExchangeFilter;
  isPanelOpen: boolean;
  onPanelTap: () => void;
  onChange: (change: ExchangeFilter) => void;
}

export function ExchangeHeader({ filter, isPanelOpen, onPanelTap, onChange }: ExchangeHeaderProps) {
  const { shieldType, distance } = filter;
  return (
    <div class="flex h-10 border-b border-hairline bg-WhiteColor">
      <Cell label="分类" aria-expanded={isPanelOpen} onTap={onPanelTap}>
        <Arrow up={isPanelOpen} red />
      </Cell>
      <Cell label="衡值豆" sort={shieldType} onTap={() => onChange({ shieldType: next(shieldType) })} />
      <Cell label="距离" sort={distance} onTap={() => onChange({ distance: next(distance) })} />
    </div>
  );
}

/** Returns the sort order that the next tap selects: first ascending, then descending, then unsorted again. */
const next = (sort: Sort): Sort =>
  (({ none: 'SORT_ASC', SORT_ASC: 'SORT_DESC', SORT_DESC: undefined }) as const)[sort ?? 'none'];

interface CellProps {
  label: string;
  sort?: Sort;
  'aria-expanded'?: boolean;
  onTap: () => void;
  children?: ComponentChildren;
}

function Cell({ label, sort, onTap, children, ...rest }: CellProps) {
  return (
    <Tappable {...rest} class="flex flex-1 items-center justify-center gap-[5px]" onTap={onTap}>
      <ZelvoText>{label}</ZelvoText>
      <div class="flex flex-col gap-[3px]">
        {children ?? (
          <>
            <Arrow up red={sort === 'SORT_ASC'} />
            <Arrow red={sort === 'SORT_DESC'} />
          </>
        )}
      </div>
    </Tappable>
  );
}

function Arrow({ up, red }: { up?: boolean; red: boolean }) {
  const [upwards, downwards] = red
    ? [R.assetsImagesIconZupoRedArrowTop, R.assetsImagesIconZupoRedArrowDown]
    : [R.assetsImagesIconZupoGreyArrowTop, R.assetsImagesIconZupoGreyArrowDown];
  return <AssetImage src={up ? upwards : downwards} class="w-[7px]" />;
}

interface CategoryPanelProps {
  categories: BarterGoodsCategoryModel[];
  onChoose: (category: Id | undefined) => void;
  onClose: () => void;
}

/** The panel where the shopper chooses a category. It covers the list. */
export function CategoryPanel({ categories, onChoose, onClose }: CategoryPanelProps) {
  return (
    <div class="absolute inset-0 flex flex-col bg-[#4a4a4add]">
      <ScrollView>
        {categories.map(({ cat_id, cat_name }) => (
          <Tappable
            key={cat_id}
            class="border-b border-hairline bg-WhiteColor px-5 py-3 text-[13px] text-TextBlackColor"
            onTap={() => onChoose(cat_id)}
          >
            {cat_name}
          </Tappable>
        ))}
      </ScrollView>
      <Tappable class="flex-1" aria-label="关闭分类" onTap={() => onClose()} />
    </div>
  );
}
