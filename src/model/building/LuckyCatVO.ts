/** Lucky cat (招财猫), which increases the income of one of the player's shops. Players upgrade it with bells. */
import type { CmdBuildingCatInfo } from '../../gen/proto/building_pb';
import { type CatLevelRef, LuckyCatRefMgr } from './config/LuckyCatRefMgr';

/** Used if the data table has no levels: the cat earns nothing and can't be upgraded. */
const NO_LEVEL: CatLevelRef = {
  level: 0,
  costCount: Number.POSITIVE_INFINITY,
  reward: '',
  makeMoneySpeed: 0,
  desc: '',
};

export class LuckyCatVO {
  buildingRefId = 0;
  /** 0 if the player doesn't own the cat. */
  catLevel = 0;
  /**
   * Ids of the bells in the shop, which the player can collect to upgrade the cat. The location of each bell is
   * calculated from its id.
   */
  posRefId: readonly number[] = [];
  /** True if the player has claimed today's reward from the cat. */
  private isLuckTaken = false;

  static create(info: CmdBuildingCatInfo) {
    const cat = new LuckyCatVO();
    cat.buildingRefId = info.buildingRefId;
    cat.catLevel = info.catLevel;
    cat.posRefId = [...info.posRefId];
    cat.isLuckTaken = info.dailyReward;
    return cat;
  }

  getBuildingCatRef() {
    return LuckyCatRefMgr.it.getBuildingCatRef(this.buildingRefId);
  }

  getCatLevelRef(): CatLevelRef {
    const { it: refs } = LuckyCatRefMgr;
    return refs.getCatLevelRef(this.catLevel) ?? refs.getCatLevelRefs()[0] ?? NO_LEVEL;
  }

  /** Returns the data row of the next level, or of the current level if it is the highest. */
  getCatNextLevelRef(): CatLevelRef {
    return LuckyCatRefMgr.it.getCatLevelRef(this.catLevel + 1) ?? this.getCatLevelRef();
  }

  isMax() {
    return !LuckyCatRefMgr.it.getCatLevelRef(this.catLevel + 1);
  }

  canDailyReward() {
    return this.catLevel > 0 && !this.isLuckTaken;
  }

  newDay() {
    this.isLuckTaken = false;
  }
}
