import { withLogin } from '@/common/withLogin';
import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { RankedStore } from '../models/BusinessRankingListModel';

/** A card with the best-rated stores. */
export const RankingCard = ({ stores }: { stores: RankedStore[] }) => (
  <div class="min-h-[167px] rounded-[7px] bg-WhiteColor py-2.5">
    <div class="flex items-center justify-between gap-2 px-2.5 pb-2.5">
      <AssetImage src={R.assetsImagesOrluneLifeZoneChwl} class="h-[18px]" />
      <ZelvoText textColorType="description" fontSize={11}>
        口碑排行店铺都在这里
      </ZelvoText>
    </div>
    <ScrollView axis="x">
      {stores.map(({ user_id, rz_shopName, sellershopinfo }) => (
        <Tappable
          key={user_id}
          class="ml-2.5 flex w-20 flex-col items-center gap-1 last:mr-2.5"
          onTap={() => withLogin(() => pageStack.push(<pages.StoreDetailPage bid={user_id} />), 'slide')}
        >
          <ZelvoCacheNetImageView url={sellershopinfo?.logo_thumb} class="size-[65px] rounded-[10px]" />
          <ZelvoText class="max-w-full" textColorType="title" fontSize={12} isBold maxLines={1}>
            {rz_shopName}
          </ZelvoText>
          <ZelvoText class="max-w-full" textColorType="description" fontSize={10} maxLines={1}>
            {sellershopinfo?.shop_title}
          </ZelvoText>
        </Tappable>
      ))}
    </ScrollView>
  </div>
);
