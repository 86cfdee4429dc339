import { AddressListRequests } from '@/api/AddressListRequests';
import type { AddressModel } from '@/models/AddressModel';
import { Loaded } from '@/toolkit/Loaded';
import { askBy, type Telling } from './ask';
import { asSeen } from './changes/asSeen';
import { ZelvoBaseApp } from './ZelvoBaseApp';

/**
 * The delivery address that the shopper has chosen or, if they haven't chosen one, their default address. The value is
 * null if there is no such address. Shoppers can also edit their addresses on the app's own pages, so reload this
 * record after an `AppReturnEvent` (see `follow`).
 */
export class GoodsAddress extends Loaded<AddressModel | null> {
  /**
   * The ids of the addresses that the shopper has chosen, latest first. If the latest address has been deleted, the one
   * chosen before it is used.
   */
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

  /**
   * Returns a function for the `stillValid` option of `change`. The function checks whether the address is still the
   * same as when the shopper tapped.
   */
  asSeen() {
    return asSeen(this, () => String(Object.values(this.value ?? {})));
  }
}
