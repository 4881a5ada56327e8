/** Data table of all item shops, including those of features such as the guild or the arena. */
import { RefLoader } from '../../core/config/RefLoader';
import type { eShopRefreshType } from '../../core/defs/eShopRefreshType';
import type { eShopShowType } from '../../core/defs/eShopShowType';
import { single } from '../../framework/single';

export interface ShopRef {
  /** One of `eShopId`. */
  id: number;
  /** Group of the shop. Shops of the same group are the tabs of one screen. `eShopType` names some groups. */
  parentId: number;
  /** 1 if the shop is in use. */
  isOpen: number;
  name: string;
  desc: string;
  showType: eShopShowType;
  type: eShopRefreshType;
  /** The shop is locked until the player has unlocked this feature (`eFnId`). 0 if the shop is never locked. */
  funcOpenId: number;
  /** When the shop gets new random items: seconds after midnight, joined by "_". */
  refreshTimes: string;
  /** Item that is always the first one among the random items, 0 for none. */
  fixedRefId: number;
  /** Items that players pay with. The screen shows how many the player has. */
  consumeResources: number[];
  /**
   * How players can pay for new random items: numbers from `eActivityCopyPrice`, such as "1,6". The shop uses the first
   * one that the player can afford.
   */
  refreshCostSort: string;
  /** Row of `SystemDescRef` with the shop's rules, 0 for none. */
  systemDescId: number;
  /** 1 if the shop shows how many of each item the player has. */
  showOwnedNum: number;
  /**
   * Position of the shop's tab on `ShopExchangeView`, a screen with shops from many parts of the game. 0 if the shop
   * has no tab there.
   */
  exchange: number;
}

export class ShopRefMgr {
  static get it() {
    return single(this);
  }

  readonly shopRefDict = RefLoader.it.gainDict<ShopRef>('ShopRef', '${id}');

  getShopRefById(id: number) {
    return this.shopRefDict.get(id);
  }

  /** Returns the shops that have a tab on `ShopExchangeView`, in the order of the tabs. */
  getExchange(screen: 1) {
    const rows = this.shopRefDict.values().filter(({ exchange, isOpen }) => exchange >= screen && isOpen === 1);
    return rows.sort((a, b) => a.exchange - b.exchange);
  }
}
