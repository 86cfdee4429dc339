import type { VNode } from 'preact';
import { openLogin, withLogin } from '@/common/withLogin';
import { GlobalParams } from '@/core/GlobalParams';
import { signOut } from '@/core/login';
import { R } from '@/kit/R';
import { pages } from '@/pages';
import { lazyViews } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { callService } from './callService';

const { FollowStoreListPage, BankCarfListPage } = lazyViews({
  FollowStoreListPage: () => import('./FollowStoreListPage'),
  BankCarfListPage: () => import('./BankCarfListPage'),
});

export interface Service {
  name: string;
  image: string;
  open: () => void;
}

const push = (page: VNode) => void pageStack.push(page);

/** Creates a menu entry for a page that needs a login. If the shopper is a guest, the login page opens instead. */
const withLoginOnly = (name: string, image: string, page: () => VNode): Service => ({
  name,
  image,
  open: () => withLogin(() => push(page())),
});

export const settings = [
  withLoginOnly('店铺关注', R.assetsImagesOrluneGuanzhu, () => <FollowStoreListPage />),
  withLoginOnly('浏览足迹', R.assetsImagesOrluneMineHistory, () => <pages.ZelvoGoodsBrowseHistoryPage />),
  withLoginOnly('商品收藏', R.assetsImagesOrluneMineCollection, () => <pages.MyCollectionPage />),
  withLoginOnly('收货地址', R.assetsImagesOrluneMineAddress, () => <pages.AddressManagerPage />),
  withLoginOnly('增值服务', R.assetsImagesOrluneMineQuan, () => <pages.InvoiceOrderListPage />),
  withLoginOnly('银行卡', R.assetsImagesOrluneMineBankCard, () => <BankCarfListPage />),
  withLoginOnly('手机号管理', R.assetsImagesOrluneMinePhoneNum, () => (
    <pages.BindPhoneNumPage phoneNum={GlobalParams.current?.userInfo?.mobile_phone} />
  )),
  withLoginOnly('安全设置', R.assetsImagesOrluneMineSafe, () => <pages.AccountSafePage />),
];

export const otherServices: Service[] = [
  {
    name: '帮助中心',
    image: R.assetsImagesOrluneMineHelpIcon,
    open: () => push(<pages.HelpCenterPage />),
  },
  { name: '关于我们', image: R.assetsImagesOrluneMineAbout, open: () => push(<pages.AboutPage />) },
  withLoginOnly('意见反馈', R.assetsImagesOrluneMineUserFeedback, () => <pages.FeedBackPage />),
  { name: '联系我们', image: R.assetsImagesOrluneMineCalWe, open: callService },
  { name: '重新登录', image: R.assetsImagesOrluneMineLogout, open: signInAgain },
];

export const classHours: Service = {
  name: '我的课时',
  image: R.assetsImagesOrluneKeshiIcon,
  open: () => push(<pages.MyClassTime />),
};

function signInAgain() {
  signOut();
  openLogin();
}
