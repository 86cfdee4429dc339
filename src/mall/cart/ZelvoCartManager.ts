import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { Notifier } from '@/toolkit/Notifier';
import { type CartList, type OLCartGoodsModel, OLCartModel } from './OLCartModel';
import { OLCartRequest } from './OLCartRequest';

const recIdOf = ({ rec_id }: OLCartGoodsModel) => String(rec_id);

/**
 * The cart as it was last loaded, shared by all pages. The mall saves which lines are ticked. In edit mode, a tick
 * selects a line for deletion instead, and nothing is sent until the shopper deletes the selected lines.
 */
export class ZelvoCartManager {
  private static instance?: ZelvoCartManager;

  static get shared() {
    ZelvoCartManager.instance ??= new ZelvoCartManager();
    return ZelvoCartManager.instance;
  }

  isEdit = false;
  /** A counter that goes up with every change, so that the pages that show the cart are redrawn. */
  readonly cartValueNotifier = new Notifier(0);
  private cart = new OLCartModel();
  readonly reading = new Loaded(() => new OLCartRequest().getList());
  /** The lines that are ticked after the latest tap, until the cart has reloaded with them. */
  private asked?: { recIds: string[]; isAccepted: boolean };
  /** The quantities that are still being saved, by the line's `rec_id`. */
  private numbers = new Map<string, number>();
  /** How often the shopper has changed the cart. */
  changes = 0;
  /** True while `cart` doesn't include the latest changes yet. */
  private isBehind = false;
  /** The login token of the user who owns the cart. */
  private token = ZelvoBaseApp.getToken();

  private constructor() {
    ZelvoEventBus.eventBus.on(OLUserTokenRefreshEvent, () => this.checkUser());
    this.reading.listen(() => {
      if (this.reading.state === 'there') this.init(this.reading.value!);
      else this.changed();
    });
  }

  /** Replaces the cart if another user has signed in. The event also fires for news about the same user. */
  private checkUser() {
    const token = ZelvoBaseApp.getToken();
    if (token === this.token) return;
    this.token = token;
    if (this.reading.state === 'idle') return;
    this.asked = undefined;
    this.reading.clear();
    this.init(new OLCartModel());
    this.getCartList();
  }

  getCartList() {
    return this.reading.reload();
  }

  private async change(setting: Promise<boolean>) {
    this.changes++;
    const isSet = await setting;
    this.isBehind ||= isSet;
    return isSet;
  }

  init(cart: OLCartModel) {
    const chosen = this.isEdit ? this.editSelectedRecIds.map(String) : [];
    this.cart = cart;
    for (const line of this.lines) line.isSelected = chosen.includes(recIdOf(line));
    if (this.asked?.isAccepted) this.asked = undefined;
    this.isBehind = false;
    if (this.cartList.length === 0) this.isEdit = false;
    this.changed();
  }

  private changed() {
    this.cartValueNotifier.value++;
  }

  get cartList() {
    return this.cart.cart_list ?? [];
  }
  get bestGoods() {
    return this.cart.best_goods ?? [];
  }
  get total() {
    return this.cart.total;
  }
  private get lines() {
    return this.cartList.flatMap((store) => store.lines);
  }

  /** Whether a line is ticked. Outside edit mode, a product that is off sale never is, even if the mall says so. */
  isGoodsSelected(line: OLCartGoodsModel) {
    return this.isEdit ? line.isSelected : line.is_on_sale === 1 && this.isChecked(line);
  }

  isStoreSelected(store: CartList) {
    if (this.isEdit) return store.lines.every((line) => line.isSelected);
    const onSale = store.lines.filter((line) => line.is_on_sale);
    return onSale.length > 0 && onSale.every((line) => this.isChecked(line));
  }

  get isAllSelected() {
    const { lines } = this;
    if (this.isEdit) return lines.every((line) => line.isSelected);
    return lines.length > 0 && lines.every((line) => !line.is_on_sale || this.isChecked(line));
  }

  private isChecked(line: OLCartGoodsModel) {
    return this.asked ? this.asked.recIds.includes(recIdOf(line)) : !!line.is_checked;
  }

  /** Whether there is anything to order. */
  get isAnythingChecked() {
    return this.lines.some((line) => line.is_on_sale === 1 && this.isChecked(line));
  }

  selecteGoods(line: OLCartGoodsModel, value: boolean) {
    if (this.isEdit) this.selectInEditModel([line], value);
    else this.check([recIdOf(line)], value);
  }

  selecteStore(store: CartList, value: boolean) {
    if (this.isEdit) this.selectInEditModel(store.lines, value);
    else this.check(this.getStoreRecIdList(store), value);
  }

  selecteAll(value: boolean) {
    if (this.isEdit) this.selectInEditModel(this.lines, value);
    else this.cartCheck(value ? this.cartList.flatMap((store) => this.getStoreRecIdList(store)) : []);
  }

  private selectInEditModel(lines: OLCartGoodsModel[], value: boolean) {
    for (const line of lines) line.isSelected = value;
    this.changed();
  }

  private check(recIds: string[], value: boolean) {
    const checked = this.getAllCheckedRecIdList();
    this.cartCheck(
      value ? [...new Set([...checked, ...recIds])] : checked.filter((recId) => !recIds.includes(recId)),
    );
  }

  /** Sends the ids of all ticked lines. The mall unticks all others. */
  private async cartCheck(recIds: string[]) {
    const asked = { recIds, isAccepted: false };
    this.asked = asked;
    this.changed();
    asked.isAccepted = await this.change(new OLCartRequest().check(recIds));
    if (asked.isAccepted || this.asked !== asked) return;
    this.asked = undefined;
    this.changed();
  }

  /** Returns the new quantity of a line while it is being saved, and undefined otherwise. */
  askedNumber(line: OLCartGoodsModel) {
    return this.numbers.get(recIdOf(line));
  }

  async changeNumber({ rec_id }: OLCartGoodsModel, amount: number) {
    const recId = String(rec_id);
    this.numbers.set(recId, amount);
    this.changed();
    const isSet = await this.change(new OLCartRequest().updateNumber(rec_id, amount));
    // The shopper may have changed the quantity again meanwhile.
    if (this.numbers.get(recId) === amount) this.numbers.delete(recId);
    // The cart may have reloaded meanwhile, with new line objects.
    const line = this.lines.find((one) => recIdOf(one) === recId);
    if (isSet && line) line.goods_number = amount;
    this.changed();
  }

  /** Returns the ids of a store's lines that are on sale. */
  private getStoreRecIdList(store: CartList) {
    return store.lines.filter((line) => line.is_on_sale).map(recIdOf);
  }

  private getAllCheckedRecIdList() {
    return this.lines.filter((line) => this.isChecked(line)).map(recIdOf);
  }

  get editSelectedRecIds() {
    return this.lines.flatMap(({ isSelected, rec_id }) => (isSelected && rec_id ? [rec_id] : []));
  }

  deleteSelecteGoods() {
    return this.change(new OLCartRequest().deleteGoods(this.editSelectedRecIds));
  }

  /** False if the totals are out of date, because the cart couldn't be reloaded after a change. */
  get areSumsKnown() {
    return !this.isBehind || this.reading.state !== 'failed';
  }

  /** Returns the number of ticked items. A line with a quantity of 3 counts as 3. */
  getAllRecChecked() {
    return Number.parseInt(this.total?.goods_number ?? '', 10) || 0;
  }

  getFormattedSubTotal() {
    const price = Math.max(0, Number(this.total?.goods_price) || 0);
    return ZelvoPriceUtil.getPriceWithDouble(price, { unitFirst: S.amount_unit });
  }

  /** Returns the text for the badge on the cart icon. */
  getFormattedTotalGoodsNum(num = this.totalGoodsNum) {
    return num > 99 ? '99+' : String(num);
  }

  private get totalGoodsNum() {
    return this.lines.reduce((sum, line) => sum + (line.goods_number ?? 0), 0);
  }
}
