import { LoadedView } from '@/common/LoadedView';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import type { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { BusinessListModel } from '../models/BusinessListModel';

interface WidgetLocationProps {
  currentDistrict?: BusinessListModel;
  districts: Loaded<BusinessListModel[]>;
  valueChanged: (district: BusinessListModel) => void;
}

/** The panel where the shopper picks a nearby district. The panel covers the button that opens it. */
export const WidgetLocation = ({ currentDistrict, districts, valueChanged }: WidgetLocationProps) => (
  <div class="flex h-[279px] flex-col overflow-hidden rounded-[19px] bg-WhiteColor pr-2.5 pl-3 shadow-[0_2px_12px_rgb(0_0_0/0.2)]">
    <div class="flex min-h-[38px] shrink-0 items-center gap-2.5">
      <AssetImage src={R.assetsImagesOrluneBlackLocation} color="var(--color-TextBlackColor)" class="h-4" />
      <ZelvoText class="min-w-0 grow" textColorType="title" fontSize={14} isBold maxLines={1}>
        {currentDistrict?.b_name ?? '未获取到'}
      </ZelvoText>
      <AssetImage
        src={R.assetsImagesOrluneLifeZoneDropDown}
        color="var(--color-TextColor)"
        class="w-2.5 transform-[rotate(180deg)]"
      />
    </div>
    {districts.state !== 'idle' && (
      <LoadedView of={districts}>
        {(found) => (
          <ScrollView class="grow">
            {found.map((district) => (
              <Tappable key={district.bid} class="py-2.5" onTap={() => valueChanged(district)}>
                <ZelvoText fontSize={13}>{district.b_name}</ZelvoText>
              </Tappable>
            ))}
          </ScrollView>
        )}
      </LoadedView>
    )}
  </div>
);
