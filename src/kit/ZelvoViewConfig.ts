import { R } from './R';

/** Default texts and pictures for the components in this folder. */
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
