/** The shops, each with its place among those of its kind. */
import { RefLoader } from '../../core/config/RefLoader';
import type { eShopRefreshType } from '../../core/defs/eShopRefreshType';
import type { eShopShowType } from '../../core/defs/eShopShowType';
import { single } from '../../framework/single';

export interface ShopRef {
  /** One of `eShopId`. */
  id: number;
  /** One of `eShopType`: shops of one kind are the tabs of one screen. */
  parentId: number;
  /** 1 for a shop in use. */
  isOpen: number;
  name: string;
  desc: string;
  showType: eShopShowType;
  type: eShopRefreshType;
  /** The function that has to be open, 0 for none. */
  funcOpenId: number;
  /** Seconds after midnight, joined by "_", at which new goods come. */
  refreshTimes: string;
  /** The goods that always stand first among those that are drawn, 0 for none. */
  fixedRefId: number;
  /** The items whose counts the screen shows. */
  consumeResources: number[];
  /** The kinds of price for more refreshes, joined by ",", in the order in which they are tried. */
  refreshCostSort: string;
  /** The rules, 0 for none. */
  systemDescId: number;
  /** 1 shows how many of the goods the player has. */
  showOwnedNum: number;
  /** The place of its tab among the shops of all features, 0 where it has none. */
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

  /** 1 gives the tabs of the shops of all features. */
  getExchange(screen: 1) {
    const rows = this.shopRefDict.values().filter(({ exchange, isOpen }) => exchange >= screen && isOpen === 1);
    return rows.sort((a, b) => a.exchange - b.exchange);
  }
}
