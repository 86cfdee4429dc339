import { R } from './R';

/** What the kit's views show where a page doesn't say. */
export const ZelvoViewConfig = {
  cancelTitle: '关闭',
  confirmTitle: '确定',
  loadMoreTitle: '加载',
  noDataTitle: '暂无历史记录',
  noDataImage: R.assetsImagesIconQorbixNormalIconNoData,
  selectedIcon: R.assetsImagesIconQorbixNormalIconSelected,
  rightArrowIcon: R.assetsImagesIconQorbixIconHeaderRightArrow,
  placeholderLarge: R.assetsImagesIconQorbixIconQorbixPlaceholderLarge,
  placeholderRect: R.assetsImagesIconQorbixIconQorbixPlaceholderRect,
};
