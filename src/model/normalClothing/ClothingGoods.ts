/**
 * Base class for everything that players can buy or exchange in a clothing activity (节气华裳), with its price and limit.
 */
import { ShopItemBuyType } from '../../core/defs/ShopItemBuyType';
import { ItemUtils } from '../item/ItemUtils';

interface Row {
  reward: string;
  cost: string;
  canBuyLimit: number;
}

/** Highest number of items in one purchase, for offers that players can buy any number of times. */
const MANY = 100;

export abstract class ClothingGoods<Ref extends Row> {
  /** Index of the list entry that shows this offer. */
  index = 0;

  constructor(
    readonly activityId: string,
    readonly ref: Ref,
    readonly buyCount = 0,
  ) {}

  /** Period of the purchase limit, such as one day: a value of `ShopItemBuyType`. */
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
