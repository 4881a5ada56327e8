/**
 * Data tables of the lucky cats (招财猫), which increase the income of the player's shops: how players get the cats, and
 * what each level gives.
 */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface BuildingCatRef {
  buildingRefId: number;
  /** Product id under which the cat is sold for real money, 0 if the cat is free. */
  productId: number;
  /** Item id of the bells that players spend to upgrade the cat. */
  levelItemId: number;
  /** Reward for buying the cat, as an item string such as "1_100002_50" for 50 diamonds. */
  accReward: string;
}

export interface CatLevelRef {
  level: number;
  /** Coins per minute that the cat adds to the shop's income. */
  makeMoneySpeed: number;
  /** Price of the cat's next level, in bells. Bells are items that players collect. */
  costCount: number;
  /** Reward for reaching this level, as an item string such as "1_100002_50" for 50 diamonds. */
  reward: string;
  desc: string;
}

export class LuckyCatRefMgr {
  static get it() {
    return single(this);
  }

  private readonly cats = RefLoader.it.gainDict<BuildingCatRef>('BuildingCatRef', '${buildingRefId}');
  private readonly levels = RefLoader.it.gainDict<CatLevelRef>('BuildingCatLevelRef', '${level}');

  getBuildingCatRef(buildingRefId: number) {
    return this.cats.get(buildingRefId);
  }

  getCatLevelRef(level: number) {
    return this.levels.get(level);
  }

  /** Returns all levels, the lowest first. */
  getCatLevelRefs() {
    return this.levels.values().sort((a, b) => a.level - b.level);
  }
}
