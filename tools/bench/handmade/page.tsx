// Pages of the module as one would write them by hand: Preact, the same requests, the same rows. What the module's
// own pages cost beyond these is the price of the module.
import { render } from 'preact';
import { CouponPage } from './CouponPage';
import { HistoryPage } from './HistoryPage';
import { NearbyPage } from './NearbyPage';
import { VipPage } from './VipPage';

const pages = { history: HistoryPage, menyou: CouponPage, main: NearbyPage, VipCenterPage: VipPage };
const { route }: { route: keyof typeof pages } = JSON.parse(window.zelvoHost!.launchText!);
const Page = pages[route];
render(<Page />, document.body);
