import { AddressListRequests } from '@/api/AddressListRequests';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { AddressModel } from '@/models/AddressModel';
import { Loaded } from '@/toolkit/Loaded';
import { askBy, type Telling } from './ask';
import { asSeen } from './changes/follow';

/**
 * Where goods shall go: the default address, unless the shopper has chosen another one. Null: there is none. He keeps
 * them on the app's own pages, so let it `follow` the `AppReturnEvent`.
 */
export class GoodsAddress extends Loaded<AddressModel | null> {
  /** The latest first. One that is gone gives way to the one before. */
  private chosenIds: string[] = [];

  constructor(telling: Telling) {
    super(async () => {
      const request = new AddressListRequests({ token: ZelvoBaseApp.getToken() });
      const addresses = await askBy(request, () => request.getList(), { ...telling, quiet: true });
      if (!addresses) return undefined;
      const chosen = this.chosenIds.map((id) => addresses.find((one) => String(one.id) === id));
      return chosen.find(Boolean) ?? addresses.findLast((one) => one.default_address) ?? null;
    });
  }

  choose(id: string) {
    this.chosenIds.unshift(id);
  }

  /** For `stillValid`: nothing is sent to an address that has changed since, or that can't be had as it is now. */
  asSeen() {
    return asSeen(this, () => String(Object.values(this.value ?? {})));
  }
}
