import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import type { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';
import { S } from '@/texts/S';
import { RefreshView } from '@/toolkit/RefreshView';
import { ZelvoGoodsDetailHeader } from './pullBetweenTabs';
import { ZelvoGoodsDescView } from './ZelvoGoodsDescView';

interface DescPageProps {
  /** Undefined until the product has loaded. */
  goodsInfo?: OLMaterialDetialGoodsInfo;
  /** Called when the shopper pulls down at the top of this tab, to go back to the product tab. */
  onRefresh: () => void;
}

/** The tab with the store's description of the product. */
export function ZelvoGoodsChildDescPage(props: DescPageProps) {
  const { goodsInfo, onRefresh } = props;
  return (
    <div class="flex h-full flex-col bg-CommonBGColor pt-safe-top">
      <RefreshView
        class="mt-14 grow"
        header={ZelvoGoodsDetailHeader(S.basic_information)}
        onRefresh={onRefresh}
      >
        {goodsInfo?.goods_desc ? (
          <ZelvoGoodsDescView desc={goodsInfo.goods_desc} isPicturesOnly={goodsInfo.is_support} />
        ) : (
          goodsInfo && <ZelvoNoDataView text={S.no_content_yet} />
        )}
      </RefreshView>
    </div>
  );
}
