/** The shops' lucky cats: which product brings each, and what their levels give. */
import { RefLoader } from '../../../core/config/RefLoader';
import { single } from '../../../framework/single';

export interface BuildingCatRef {
  buildingRefId: number;
  /** What is bought with it, 0 for a cat that comes by itself. */
  productId: number;
  /** The bell that raises it. */
  levelItemId: number;
  /** What comes with the purchase, as an item string. */
  accReward: string;
}

export interface CatLevelRef {
  level: number;
  /** Coins a minute. */
  makeMoneySpeed: number;
  /** Bells that lead from here to the next level. */
  costCount: number;
  /** For reaching it, as an item string. */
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

  /** From the first level up. */
  getCatLevelRefs() {
    return this.levels.values().sort((a, b) => a.level - b.level);
  }
}
