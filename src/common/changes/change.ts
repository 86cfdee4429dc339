import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '../ask';
import { once, type Sending, wishOf } from './things';

interface Changing extends Sending {
  /** Comes first: the shopper's yes to a question, as `showAlert({ … }).closed` gives it. */
  question?: () => Promise<unknown>;
  /** Without the loading layer. */
  quiet?: boolean;
  /** For one of several things on a page: the shopper can go on to the next one while the loading layer shows. */
  letsTaps?: boolean;
}

/**
 * Has the mall do something that counts once: an order cancelled, a card bound, a parcel sent. The request comes back
 * after a success; everything else has been told. The thing is the event that tells of its changes, and equal events
 * are one thing, whichever page asks:
 *
 * `if (await change(new AddressRefreshEvent(), call('user/address/delete', { id }))) …`
 */
export const change = <R extends ZelvoBaseRequest>(
  thing: object,
  request: R,
  { question, quiet, letsTaps, ...sending }: Changing = {},
): Promise<R | undefined> =>
  once(
    thing,
    wishOf(request),
    async (change) => {
      if (question && !(await question())) return undefined;
      const answer = change.send(request, sending);
      const answered = await (quiet ? answer : ZelvoBaseApp.whileLoading(answer, undefined, letsTaps));
      if (answered?.isSuccess()) return answered;
      if (answered) tellFailure(answered, sending);
      return undefined;
    },
    sending,
  );
