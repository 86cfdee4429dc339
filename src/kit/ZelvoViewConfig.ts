import { R } from './R';

/** The default texts and pictures of the kit's views. */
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
