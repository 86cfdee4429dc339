import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { stayFor } from '@/core/toSend';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { isSameEvent } from '@/toolkit/EventBus';
import { type Telling, tellFailure, tellLostAnswer } from '../ask';
import { ZelvoBaseApp } from '../ZelvoBaseApp';

interface Saving extends Telling {
  /**
   * The name of the setting. By default, this is the endpoint of the request. If an earlier request with the same name
   * is still waiting to be sent, the new request replaces it.
   */
  name?: string;
  /** True if taps pass through the loading layer, so that the shopper can use the rest of the page in the meantime. */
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
 * Saves a setting in the mall, such as a quantity, a checkbox or a profile field. The request waits while another
 * setting of the same thing is being sent. If the shopper changes the same setting again in the meantime, only the last
 * value is sent. If the shopper leaves, the module stays open until the setting has been saved.
 *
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
 * Waits until all settings changed so far have been sent. Call this before you load a record that will be sent back as
 * a whole. Otherwise the record could contain the old value of a setting, which would overwrite the new value when the
 * record is sent back.
 */
export const allSent = () => Promise.all([...settings].map(({ result }) => result));

/** Sends the request with the login of the user who changed the setting, even if somebody else has signed in since. */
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
