// Some of the module's pages, written by hand in plain Preact: the same requests and the same rows. `npm run bench`
// compares them with the module's own pages.
import { render } from 'preact';
import { CouponPage } from './CouponPage';
import { HistoryPage } from './HistoryPage';
import { NearbyPage } from './NearbyPage';
import { VipPage } from './VipPage';

const pages = { history: HistoryPage, menyou: CouponPage, main: NearbyPage, VipCenterPage: VipPage };
const { route }: { route: keyof typeof pages } = JSON.parse(window.zelvoHost!.launchText!);
const Page = pages[route];
render(<Page />, document.body);
