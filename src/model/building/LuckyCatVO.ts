/** A shop's lucky cat: its level, its luck of the day, and where its bells lie. */
import type { CmdBuildingCatInfo } from '../../gen/proto/building_pb';
import { type CatLevelRef, LuckyCatRefMgr } from './config/LuckyCatRefMgr';

/** Without a row in the tables it earns nothing and can't rise. */
const NO_LEVEL: CatLevelRef = {
  level: 0,
  costCount: Number.POSITIVE_INFINITY,
  reward: '',
  makeMoneySpeed: 0,
  desc: '',
};

export class LuckyCatVO {
  buildingRefId = 0;
  /** 0 before it is bought. */
  catLevel = 0;
  posRefId: readonly number[] = [];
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

  /** At the top the last one comes again and again. */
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
