/** The rows of a list page. A `RefreshList` shows them, with `listMoreFooter` as its last row. */
export { PagedList as ZelvoRefreshManager } from '@/toolkit/PagedList';
