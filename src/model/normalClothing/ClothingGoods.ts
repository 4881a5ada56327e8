/** Something that a clothing activity hands out for something else, as often as its limit allows. */
import { ShopItemBuyType } from '../../core/defs/ShopItemBuyType';
import { ItemUtils } from '../item/ItemUtils';

interface Row {
  reward: string;
  cost: string;
  canBuyLimit: number;
}

/** The most that one question offers where nothing limits it. */
const MANY = 100;

export abstract class ClothingGoods<Ref extends Row> {
  /** Its place in the list that shows it. */
  index = 0;

  constructor(
    readonly activityId: string,
    readonly ref: Ref,
    readonly buyCount = 0,
  ) {}

  /** The period of its limit. */
  abstract get limitType(): number;

  get noLimit() {
    return this.limitType === ShopItemBuyType.NO_LIMIT;
  }

  get limit() {
    return this.ref.canBuyLimit;
  }

  get sellout() {
    return !this.noLimit && this.buyCount >= this.limit;
  }

  get canBuyMax() {
    return this.noLimit ? MANY : Math.max(0, this.limit - this.buyCount);
  }

  get reward() {
    return ItemUtils.design2itemList(this.ref.reward)[0];
  }

  get cost() {
    return ItemUtils.design2itemList(this.ref.cost)[0];
  }
}
