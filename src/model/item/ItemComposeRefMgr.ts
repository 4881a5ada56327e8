/** Data table of recipes. With a recipe, the player combines items (合成) into another one. */
import { RefLoader } from '../../core/config/RefLoader';
import { Dictionary } from '../../framework/Dictionary';
import { single } from '../../framework/single';
import { ItemUtils } from './ItemUtils';

export interface ItemComposeRef {
  refId: number;
  /** Items that the recipe uses up: "1_100011_10" means ten pieces of item 100011. The main ingredient comes first. */
  consumeGoods: string;
  targetGoods: string;
  /**
   * ID of the bonus that players need to use this recipe; 0 if they need none. They get the bonus by buying a destiny
   * pack (天命).
   */
  condition: number;
  /** Position of the recipe in the bag's list of recipes. */
  order: number;
  /** 1 if the recipe is shown in the bag. */
  show: number;
}

export class ItemComposeRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<ItemComposeRef>('ItemComposeRef');
  /** Recipe that uses an ingredient, by the ingredient's ID. If several do, the last one in the data table counts. */
  private readonly byIngredient = Dictionary.create<ItemComposeRef>();
  /**
   * For each item that comes first in a recipe: how many of it the recipe needs. If several recipes begin with the same
   * item, this is the smallest number.
   */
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
