import type { Asked } from '@/toolkit/Asked';
import { askedFromHere } from '../ask';
import { ZelvoBaseApp } from '../ZelvoBaseApp';

/**
 * Returns a function for the `stillValid` option of `change`. `value` returns a part of `shown`, such as the status of
 * an order. The returned function checks whether this part is still the same as when the shopper tapped. If `shown`
 * isn't loaded at the time of the check, the function loads it first.
 */
export function asSeen(shown: Asked<string>, value: () => unknown) {
  const seen = value();
  return async () => {
    const stillAsked = askedFromHere();
    if (['idle', 'loading', 'failed'].includes(shown.state)) await shown.refresh();
    const hasFailed = shown.state === 'failed';
    const stillValid = !hasFailed && value() === seen;
    // A visible page has already shown the error of its failed reload, so show one here only if the shopper has left
    // the page.
    if (hasFailed && !stillAsked()) ZelvoBaseApp.showAndDismiss('normal', '请求失败');
    else if (!hasFailed && !stillValid) ZelvoBaseApp.showAndDismiss('normal', '内容有变化，请确认后再试');
    return stillValid;
  };
}
