import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { isSameEvent } from '@/toolkit/EventBus';
import { type Telling, tellFailure, tellLostAnswer } from '../ask';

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
    return deliver(thing, setting.request, telling, token);
  };
  const setting: Setting = { thing, value, request, isSent: false, result: undefined! };
  settings.add(setting);
  setting.result = stayFor(send()).finally(() => settings.delete(setting));
  const shown = setting.result.then(() => ZelvoEventBus.eventBus.arrived(thing));
  ZelvoBaseApp.whileLoading(shown, { letsTaps });
  return setting.result as Promise<R | undefined>;
}

/**
 * Settles when the mall has heard of every setting so far. Load what is changed and sent back whole after that: else
 * the next change would undo one that was still on its way.
 */
export const allSent = () => Promise.all([...settings].map(({ result }) => result));

/** It goes out with the login that it was made under, whoever is signed in by now. */
async function deliver(thing: object, request: ZelvoBaseRequest, telling: Telling, token: string) {
  await request.handle({ token });
  const { isOfPresentUser } = request;
  const isLost = isOfPresentUser && !request.hasAnswer;
  if (isOfPresentUser) ZelvoEventBus.eventBus.fire(thing);
  if (request.isSuccess()) return request;
  if (isLost) tellLostAnswer(thing, request, telling);
  else tellFailure(request, telling);
  return undefined;
}
