/** One way to refresh the random items of an item shop: for free, for tickets or for diamonds. */
import { ActivityCopyPriceRefMgr } from '../../core/config/ActivityCopyPriceRefMgr';
import { eItem } from '../../core/defs/eItem';
import { eShopType } from '../../core/defs/eShopType';
import { Lang } from '../../core/text/Lang';
import { type Callback, runCallback } from '../../engine';
import type { CmdShopRefreshInfo } from '../../gen/proto/shop_pb';
import { ViewMgr } from '../../mg/view/common/ViewMgr';
import { ItemUtils } from '../item/ItemUtils';
import { isDiamondKind, refreshPrice } from './refreshPrice';
import { ShopProxy } from './ShopProxy';
import { ShopRefMgr } from './ShopRefMgr';

const FREE = 0;
const prices = () => ActivityCopyPriceRefMgr.it.getActivityCopyPriceRefList();

export class ShopRefreshInfo {
  private constructor(
    readonly type: number,
    /**
     * How many of today's refreshes count towards the daily limit: only free ones if `type` is 0, otherwise only paid
     * ones. Always 0 if `type` means tickets, because refreshes for tickets have no limit.
     */
    readonly cur: number,
    readonly max: number,
    private readonly diamondCount: number,
  ) {}

  /** Returns all ways to refresh a shop's items, in the order of preference. */
  static parse(shopId: number, { freeRefreshCount = 0, info = [] }: Partial<CmdShopRefreshInfo>): ShopRefreshInfo[] {
    const paid = info.reduce((sum, { refreshCount }) => sum + refreshCount, 0);
    const diamonds = info.findLast(({ type }) => ShopRefreshInfo.isDiamond(type))?.refreshCount ?? 0;
    const most = (kind: 0 | 1) => ShopProxy.re.getShopRefreshCount(shopId, kind);
    const kinds = (ShopRefMgr.it.getShopRefById(shopId)?.refreshCostSort ?? '').split(',').filter(Boolean).map(Number);
    return [
      new ShopRefreshInfo(FREE, freeRefreshCount, most(0), diamonds),
      ...kinds.map((kind) => {
        return new ShopRefreshInfo(kind, isTicket(kind) ? 0 : paid, most(1), diamonds);
      }),
    ];
  }

  /** Returns the first way to refresh the items that is possible now, or the last way if none is possible. */
  static current(options: readonly ShopRefreshInfo[]) {
    return options.find((option) => option.canRefresh) ?? options[options.length - 1];
  }

  static isDiamond(kind: number) {
    return isDiamondKind(prices(), kind);
  }

  /** True if this kind of refresh costs tickets. Such refreshes have no daily limit. */
  get isEndless() {
    return isTicket(this.type);
  }

  /** How many more refreshes of this kind the player has today. The kinds are: free, for tickets, and for diamonds. */
  get lack() {
    return this.max - this.cur;
  }

  /** Price of this kind of refresh, in tickets or diamonds. Undefined if the refresh is free. */
  get cost() {
    const price = this.isFree ? undefined : refreshPrice(prices(), this.type, this.diamondCount);
    return ItemUtils.design2itemList(price)[0];
  }

  get isFree() {
    return this.type === FREE;
  }

  get isCostEnough() {
    return this.isFree || (!!this.cost && ItemUtils.isCostEnough([this.cost]));
  }

  get canRefresh() {
    return this.lack > 0 && this.isCostEnough;
  }

  getRefreshTips() {
    return `${this.isFree ? Lang.p77 : Lang.p78}:`;
  }

  /** Runs the handler, which refreshes the shop's items. Asks for confirmation first if that costs diamonds. */
  confirmCheck(handler: Callback) {
    if (this.cost?.itemRefId === eItem.DIAMONDS)
      ViewMgr.it.pushByName('ShopConfirmRefreshView', [this.cost.count, handler]);
    else runCallback(handler);
  }
}

/** Returns true if refreshes of this kind cost tickets. */
const isTicket = (kind: number) => kind === eShopType.Talent && !ShopRefreshInfo.isDiamond(kind);
