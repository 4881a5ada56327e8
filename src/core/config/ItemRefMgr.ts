/** Data table of all items that players can own: their names, pictures and uses. */
import type { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ItemRef {
  refId: number;
  name: string;
  desc: string;
  /** Type of the item, one of `eITEM_TYPE`. */
  type: number;
  /** Quality, from 1 on. It sets the item's colour. */
  order: number;
  star: number;
  /**
   * File name of the item's picture. For items that players collect to get a talent (staff member), this is the
   * talent's id instead.
   */
  icon: string;
  /** Position in the bag: items with a lower number come first. */
  group: number;
  /** Whether and how the player can use the item: one of `eUSE_TYPE`. */
  useType: number;
  /** Effect of using the item, one of `eEFFECT_TYPE`. */
  effectType: number;
  /** Details of the effect. Their format depends on `effectType`. */
  effectValue: string;
  /** Link (`eGetWay`) to the screen where the player can use the item; 0 if the item needs no such screen. */
  effect: number;
  /** Feature that needs the item, one of `eFUNCTION_TYPE`. */
  functionType: number;
  /** How many of this item fit into one cell of the bag; 0 for no limit. */
  maxPile: number;
  /** Whether the item can be sold or taken apart: one of `eITEM_SHOW_SALE_TYPE`. */
  saleType: number;
  /** Items that the player gets for each piece that is sold or taken apart, such as "1_100002_50" for 50 diamonds. */
  price: string;
  /** Recipe that needs this item as an ingredient, a row of `ItemComposeRef`; 0 for none. */
  itemComposeRefId: number;
  /**
   * Links to screens where players get the item: ids of `eGetWay`. A text such as "5_1" means that link 5 is
   * recommended.
   */
  obtainMethod: (number | string)[];
  /** Feature that must be unlocked before the item can be used on a talent (staff member); 0 for none. */
  funcOpenId: number;
  /** 1 if the item always has a badge in the bag. */
  redDot: number;
}

export class ItemRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ItemRef>('ItemRef');
  private readonly all = this.rows.values();
  private readonly byType: Dictionary<ItemRef[]> = RefLoader.it.formatRefD1(this.all, 'type', true);

  getItemRef(refId: number | string) {
    return this.rows.get(refId);
  }

  /** Returns all items of a type in the order of the data table. */
  getItemRefs(type: number) {
    return this.byType.get(type);
  }

  getItemRefsAll() {
    return this.all;
  }
}
