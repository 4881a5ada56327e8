/** Data table of recipes. With a recipe, the player combines items (合成) into another one. */
import { RefLoader } from '../../core/config/RefLoader';
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { ItemUtils } from './ItemUtils';

export interface ItemComposeRef {
  refId: number;
  /** Items that the recipe uses up, as an item string. The main ingredient comes first. */
  consumeGoods: string;
  targetGoods: string;
  /** Effect of a destiny pack (天命) that unlocks the recipe; 0 if the recipe is never locked. */
  condition: number;
  /** Position of the recipe in the bag's list. */
  order: number;
  /** 1 if the bag lists the recipe. */
  show: number;
}

export class ItemComposeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ItemComposeRef>('ItemComposeRef');
  /** For each ingredient, the last recipe that uses it. The keys are the IDs of the ingredients. */
  private readonly byIngredient = Dictionary.create<ItemComposeRef>();
  /** For each main ingredient, the smallest number that a recipe needs. The keys are the IDs of the ingredients. */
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
