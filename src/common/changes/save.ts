import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { toSend } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { isSameEvent } from '@/toolkit/EventBus';
import { type Telling, tellFailure } from '../ask';
import { doubt, tellLostAnswer } from './follow';

interface Saving extends Telling {
  /** What of the thing is set; unless said, all that the endpoint sets. */
  value?: string;
  /** For one of several settings on a page: the shopper can go on to the next one while the loading layer shows. */
  letsTaps?: boolean;
}

interface Setting {
  thing: object;
  value: string;
  request: ZelvoBaseRequest;
  isSent: boolean;
  result: Promise<ZelvoBaseRequest | undefined>;
}

const settings = new Set<Setting>();

/**
 * Has the mall keep a setting: a count, a tick, a field of the profile. It waits for the one of the same thing that is
 * on its way; of several that wait with the same value, only the last is sent. The request comes back after a success;
 * a failure is told. Also a page that has been left saves its settings, and the app closes the module after that.
 */
export function save<R extends ZelvoBaseRequest>(
  thing: object,
  request: R,
  { value = request.endpoint, letsTaps, ...telling }: Saving = {},
): Promise<R | undefined> {
  const earlier = [...settings].filter((one) => isSameEvent(one.thing, thing));
  const last = earlier.findLast((one) => one.value === value);
  if (last && (!last.isSent || last.request.wish === request.wish)) {
    last.request = request;
    return last.result as Promise<R | undefined>;
  }
  const token = ZelvoBaseApp.getToken();
  const send = async () => {
    await Promise.all(earlier.map(({ result }) => result));
    setting.isSent = true;
    // One user's settings must not reach the account of another. A login is nobody's yet.
    const isMeant = !token || token === ZelvoBaseApp.getToken();
    return isMeant ? deliver(thing, setting.request, telling) : undefined;
  };
  const setting: Setting = { thing, value, request, isSent: false, result: undefined! };
  settings.add(setting);
  setting.result = send().finally(() => {
    settings.delete(setting);
    toSend.delete(setting.result);
  });
  toSend.add(setting.result);
  const shown = setting.result.then(() => ZelvoEventBus.eventBus.arrived(thing));
  ZelvoBaseApp.whileLoading(shown, { letsTaps });
  return setting.result as Promise<R | undefined>;
}

/**
 * Settles when the mall has heard of every setting so far. Load what is changed and sent back whole after that: else
 * the next change would undo one that was still on its way.
 */
export const allSent = () => Promise.all(toSend);

async function deliver(thing: object, request: ZelvoBaseRequest, telling: Telling) {
  const token = ZelvoBaseApp.getToken();
  await request.handle();
  if (request.isSuccess()) {
    ZelvoEventBus.eventBus.fire(thing);
    return request;
  }
  if (request.hasAnswer) tellFailure(request, telling);
  else {
    doubt(thing, token);
    ZelvoEventBus.eventBus.fire(thing);
    tellLostAnswer(thing, request, telling);
  }
  return undefined;
}
