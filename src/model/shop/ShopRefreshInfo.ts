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
     * How much of today's limit (`max`) is used up. Free and paid refreshes of the shop's items have separate limits.
     * Always 0 if the player pays with tickets, because such refreshes have no limit.
     */
    readonly cur: number,
    readonly max: number,
    private readonly diamondCount: number,
  ) {}

  /** Returns the ways to replace a shop's items (free, for tickets, for diamonds). The first possible one is used. */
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

  /** Returns the first option that the player can use now, or the last option if they can't use any. */
  static current(options: readonly ShopRefreshInfo[]) {
    return options.find((option) => option.canRefresh) ?? options[options.length - 1];
  }

  static isDiamond(kind: number) {
    return isDiamondKind(prices(), kind);
  }

  /** True if players can replace the shop's items any number of times a day, because they pay with tickets. */
  get isEndless() {
    return isTicket(this.type);
  }

  /** How many more times today the player can replace the shop's items in this way, such as for diamonds. */
  get lack() {
    return this.max - this.cur;
  }

  /** Tickets or diamonds that the player pays to replace the shop's items. Undefined if this is free. */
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

/** Returns true if `kind` means that the player pays with tickets to replace a shop's items. */
const isTicket = (kind: number) => kind === eShopType.Talent && !ShopRefreshInfo.isDiamond(kind);
