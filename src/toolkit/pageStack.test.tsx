import { beforeEach, expect, test, vi } from 'vitest';
import { lazyViews } from './lazyView';
import { PageStack } from './pageStack';
import type { Route } from './Route';
import { TabController } from './TabController';
import { tabOf } from './TabPages';
import { countBackKey } from './taps';

const settle = () => new Promise((resolve) => setTimeout(resolve));
const Page = () => null;

/** Returns a page whose code is loaded only when the test calls `come`. */
function late() {
  let arrive = () => {};
  const { View } = lazyViews({
    View: () =>
      new Promise<{ View: typeof Page }>((resolve) => {
        arrive = () => resolve({ View: Page });
      }),
  });
  const come = () => {
    arrive();
    return settle();
  };
  return { view: <View />, come };
}

let stack: PageStack;
let closed: string[];
const leaveModule = vi.fn();

beforeEach(() => {
  vi.stubGlobal('document', { documentElement: { toggleAttribute() {} } });
  stack = new PageStack();
  stack.onLastClosed = leaveModule.mockClear();
  closed = [];
});

function open(name: string, overlay = name.includes('?')) {
  const route = stack.push(<Page />, { name, overlay });
  route.closed.then((result) => closed.push(result ? `${name}: ${result}` : name));
  return route;
}

const names = () => stack.open.map((route: Route) => route.name).join(' ');

test('closing a page closes only its own dialogs', async () => {
  open('home');
  const order = open('order');
  open('sure?');
  open('which?');
  const address = open('address');
  const question = open('delete?');
  order.close('paid');
  await settle();
  expect(names()).toBe('home address delete?');
  expect(closed).toEqual(['order: paid', 'sure?', 'which?']);

  open('really?');
  question.close();
  expect(names()).toBe('home address really?');
  address.close();
  expect(names()).toBe('home');

  // The only remaining page stays open until the app takes the screen back, but its dialogs close.
  open('leave?');
  const home = stack.open[0]!;
  home.close();
  expect(names()).toBe('home');
  expect(leaveModule).toHaveBeenCalledOnce();
  expect(home.isWanted).toBe(false);
  // Another press of the back key shows that the app hasn't closed the module, so the shopper is still using this page.
  countBackKey();
  expect(home.isWanted).toBe(true);
});

test('a page that is being replaced counts as closed', async () => {
  open('home');
  const order = open('order');
  const list = late();
  stack.replace(order, list.view, { name: 'list' });
  expect(order.isOnTop).toBe(false);
  // A page that is being replaced stays visible after it has closed, until the new page has loaded.
  order.close('paid');
  await settle();
  expect(names()).toBe('home order');
  expect(closed).toEqual(['order: paid']);
  // `coupon` is opened before `list` has loaded, so `coupon` replaces `order`, and `list` never appears.
  const coupon = late();
  stack.push(coupon.view, { name: 'coupon' });
  await list.come();
  expect(names()).toBe('home order');
  await coupon.come();
  expect(names()).toBe('home coupon');
});

test('pressing back while a page is being replaced leads to the page below it', async () => {
  open('home');
  const order = open('order');
  order.backGuard = () => true;
  const list = late();
  stack.replace(order, list.view);
  stack.back();
  await list.come();
  expect(names()).toBe('home');

  const last = late();
  stack.replaceAll(last.view, { name: 'last' });
  stack.back();
  expect(leaveModule).toHaveBeenCalledOnce();
  await last.come();
  expect(names()).toBe('last');
});

test('a tab counts as seen and on top only while it is selected', async () => {
  const frame = open('frame');
  const tabs = new TabController(2);
  const [first, second] = [0, 1].map((index) => tabOf(frame, () => tabs.index === index));
  frame.tab = () => (tabs.index ? second! : first!);
  tabs.listen(() => stack.tabChanged());
  const seen = vi.fn();
  second!.onceSeen(seen);
  expect([stack.here === first, first!.isOnTop, second!.isSeen]).toEqual([true, true, false]);

  const wallet = late();
  stack.push(wallet.view, { name: 'wallet' });
  tabs.jumpTo(1);
  await wallet.come();
  expect(names()).toBe('frame');
  expect([stack.here === second, first!.isSeen, second!.isOnTop]).toEqual([true, false, true]);
  expect(seen).toHaveBeenCalledOnce();

  const order = late();
  stack.push(order.view, { name: 'order' });
  await order.come();
  expect([names(), second!.isSeen]).toEqual(['frame order', false]);
});
