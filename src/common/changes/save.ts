import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { stayFor } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { isSameEvent } from '@/toolkit/EventBus';
import { type Telling, tellFailure, tellLostAnswer } from '../ask';

interface Saving extends Telling {
  /**
   * The name of the setting; by default, its endpoint. A newer request for the same setting replaces one that is still
   * waiting.
   */
  name?: string;
  /** True if taps go through the loading layer, so that the shopper can go on with the next setting on the page. */
  letsTaps?: boolean;
}

interface Setting {
  thing: object;
  name: string;
  request: ZelvoBaseRequest;
  isSent: boolean;
  result: Promise<ZelvoBaseRequest | undefined>;
}

const settings = new Set<Setting>();

/**
 * Saves a setting in the mall: a count, a tick, a field of the profile. The request waits while another setting of the
 * same thing is being sent. If the shopper changes the setting again meanwhile, only the last value is sent. If they
 * leave the page, the setting is still saved, and the module stays open until then.
 * Returns the request after a success. After a failure, shows a toast and returns undefined.
 */
export function save<R extends ZelvoBaseRequest>(
  thing: object,
  request: R,
  { name = request.endpoint, letsTaps, ...telling }: Saving = {},
): Promise<R | undefined> {
  const earlier = [...settings].filter((one) => isSameEvent(one.thing, thing));
  const last = earlier.findLast((one) => one.name === name);
  if (last && (!last.isSent || last.request.fingerprint === request.fingerprint)) {
    last.request = request;
    return last.result as Promise<R | undefined>;
  }
  const token = ZelvoBaseApp.getToken();
  const send = async () => {
    await Promise.all(earlier.map(({ result }) => result));
    setting.isSent = true;
    return deliver(thing, setting.request, telling, token);
  };
  const setting: Setting = { thing, name, request, isSent: false, result: undefined! };
  settings.add(setting);
  setting.result = stayFor(send()).finally(() => settings.delete(setting));
  const shown = setting.result.then(() => ZelvoEventBus.eventBus.arrived(thing));
  ZelvoBaseApp.whileLoading(shown, { letsTaps });
  return setting.result as Promise<R | undefined>;
}

/**
 * Waits until all settings changed so far have been sent. Call it before you load a record that is sent back as a
 * whole: otherwise it could overwrite a setting that is still being sent.
 */
export const allSent = () => Promise.all([...settings].map(({ result }) => result));

/** Sends the request with the login under which the setting was changed, even if somebody else has signed in since. */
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
