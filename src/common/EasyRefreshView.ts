import { classicFooter, classicHeader } from '@/toolkit/classicRefresh';

/** The header that lists show during a pull-to-refresh, and the footer that they show while loading more rows. */
export const EasyRefreshView = {
  head: classicHeader({
    pull: '下拉刷新',
    ready: '松开刷新',
    busy: '正在刷新',
    finished: '已刷新',
    failed: '刷新失败',
    info: '刷新于:%T',
  }),
  foot: classicFooter({
    pull: '上拉加载',
    busy: '正在加载',
    finished: '加载完成',
    failed: '加载失败',
    noMore: '没有更多数据',
    info: '更新于：%T',
  }),
};
