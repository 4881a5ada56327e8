/** The recipes that turn some items into others. */
import { RefLoader } from '../../core/config/RefLoader';
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { ItemUtils } from './ItemUtils';

export interface ItemComposeRef {
  refId: number;
  /** What one use of the recipe takes, as an item string; the main ingredient first. */
  consumeGoods: string;
  targetGoods: string;
  /** The destiny effect that the player needs for it, 0 for none. */
  condition: number;
  /** Where the bag sorts it. */
  order: number;
  /** 1 lists it in the bag. */
  show: number;
}

export class ItemComposeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ItemComposeRef>('ItemComposeRef');
  /** By the item that takes part; the last row where there are several. */
  private readonly byIngredient = Dictionary.create<ItemComposeRef>();
  /** By main ingredient: the smallest number that some recipe takes. */
  readonly composeCountByItemRefId = Dictionary.create<number>();

  constructor() {
    for (const row of this.rows.values()) {
      const ingredients = ItemUtils.design2itemList(row.consumeGoods);
      for (const { itemRefId } of ingredients) this.byIngredient.set(itemRefId, row);
      if (!ingredients.length) continue;
      const [{ itemRefId, count }] = ingredients;
      const smallest = this.composeCountByItemRefId.get(itemRefId) ?? count;
      this.composeCountByItemRefId.set(itemRefId, Math.min(smallest, count));
    }
  }

  getItemComposeRefs() {
    return this.rows.values();
  }

  getItemComposeRef(refId: number) {
    return this.rows.get(refId);
  }

  getItemComposeRefByShow() {
    return this.getItemComposeRefs().filter((row) => row.show);
  }

  findByIngredient(itemRefId: number) {
    return this.byIngredient.get(itemRefId);
  }
}
