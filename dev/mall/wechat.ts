import { action, own } from './server/endpoint';
import type { MallState } from './server/MallState';
import { now } from './server/time';

/** `received` is called when the money of the latest payment arrives. */
const awaited = own((): { received?: () => void } => ({}));

export const awaitPayment = (state: MallState, received: () => void) =>
  void (awaited(state).received = received);

/** Returns the data that the app needs to open WeChat for a payment. */
export function wechatPayment(state: MallState, sn: string, received: () => void) {
  awaitPayment(state, received);
  return {
    appid: 'wx0123456789abcdef',
    partnerid: '1600000001',
    prepayid: `wx${sn}`,
    noncestr: 'b7c1d2e3f4',
    timestamp: String(now()),
    package: 'Sign=WXPay',
    sign: 'C380BEC2BFD727A4B6845133519F3AD6',
  };
}

/** Makes the money of the latest payment arrive. */
action('payment/received', (state) => {
  const { received } = awaited(state);
  awaited(state).received = undefined;
  received?.();
});
