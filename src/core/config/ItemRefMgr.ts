/** The item table: what every item is called, looks like and is good for. */
import type { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface ItemRef {
  refId: number;
  name: string;
  desc: string;
  /** One of `eITEM_TYPE`. */
  type: number;
  /** The quality grade, from 1; also shown as stars. */
  order: number;
  star: number;
  /** The picture's name; of a talent fragment the talent's id. */
  icon: string;
  /** Where the bag sorts it. */
  group: number;
  /** One of `eUSE_TYPE`. */
  useType: number;
  /** One of `eEFFECT_TYPE`. */
  effectType: number;
  /** What using it does, in the form that its effect type asks for. */
  effectValue: string;
  /** For items used by jumping: the jump id. */
  effect: number;
  /** One of `eFUNCTION_TYPE`. */
  functionType: number;
  /** The largest pile in the bag, 0 without a limit. */
  maxPile: number;
  /** One of `eITEM_SHOW_SALE_TYPE`. */
  saleType: number;
  /** What selling one gives, as an item string. */
  price: string;
  /** The recipe that uses it up, 0 for none. */
  itemComposeRefId: number;
  /** Its sources: jump ids, recommended ones as the text "id_1". */
  obtainMethod: (number | string)[];
  /** The function that must be open before a medicine can be used, 0 for none. */
  funcOpenId: number;
  /** 1 shows a badge on the item's bag cell. */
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

  /** The rows of an item type in the table's order. */
  getItemRefs(type: number) {
    return this.byType.get(type);
  }

  getItemRefsAll() {
    return this.all;
  }
}
