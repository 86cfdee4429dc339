import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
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
 * The shopper's cart, shared by all pages. Normally, ticks select the lines to order, and the mall saves the ticks. In
 * edit mode, ticks select the lines to delete, and aren't sent to the mall.
 */
export class ZelvoCartManager {
  private static instance?: ZelvoCartManager;

  static get shared() {
    ZelvoCartManager.instance ??= new ZelvoCartManager();
    return ZelvoCartManager.instance;
  }

  isEdit = false;
  /** A counter that increases with every change to the cart, so that all pages that show the cart are redrawn. */
  readonly cartValueNotifier = new Notifier(0);
  private cart = new OLCartModel();
  readonly reading = new Loaded(() => new OLCartRequest().getList());
  /**
   * The ids of the lines that the shopper has ticked, and whether the mall has saved these ticks. Until the cart has
   * reloaded, these ticks are shown instead of those in `cart`.
   */
  private asked?: { recIds: string[]; isAccepted: boolean };
  /** The quantities that are still being saved. The keys are the `rec_id`s of the cart lines. */
  private numbers = new Map<string, number>();
  /**
   * A counter that increases when the shopper ticks, changes or deletes cart lines, but not when the cart reloads. If
   * it increases while the checkout preview is loading, the preview is loaded again.
   */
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

  /**
   * Reloads the cart if another user has signed in. The event that triggers this check is also fired when the same
   * user's data has changed.
   */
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

  /** Whether a line is ticked. Products that the store no longer sells can be ticked only in edit mode. */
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

  /** Whether at least one product that can be ordered is ticked. */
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

  /** Returns the quantity that is being saved for a line, or undefined if none is being saved. */
  askedNumber(line: OLCartGoodsModel) {
    return this.numbers.get(recIdOf(line));
  }

  async changeNumber({ rec_id }: OLCartGoodsModel, amount: number) {
    const recId = String(rec_id);
    this.numbers.set(recId, amount);
    this.changed();
    const isSet = await this.change(new OLCartRequest().updateNumber(rec_id, amount));
    // Keep the entry if the shopper has changed the quantity again in the meantime.
    if (this.numbers.get(recId) === amount) this.numbers.delete(recId);
    // Find the line again, because the cart might have reloaded in the meantime.
    const line = this.lines.find((one) => recIdOf(one) === recId);
    if (isSet && line) line.goods_number = amount;
    this.changed();
  }

  /** Returns the ids of a store's cart lines, except for products that the store no longer sells. */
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
