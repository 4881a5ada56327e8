/** What each player level allows. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface PlayerLevelRef {
  level: number;
  /** The renown that leads to the next level. */
  targetRenown: number;
  /** The highest talent level; 0 sets no limit. */
  maxTalentLevel: number;
  /** How many talents may be deployed; 0 where the level changes nothing. */
  maxTalentNum: number;
  /** Workers for each shop. */
  maxWorkerNum: number;
  maxVehicleLevel: number;
  soulmateSkillLevelLimit: number;
  soulmateRandomDialogCountLimit: number;
  /** How many building events may wait. */
  count: number;
  /** Six divisors joined by "_": operate, minAtk, maxAtk, minHp, maxHp, power. */
  configValue: string;
  /** The price of one more attack in the factory war, as an item string. */
  superFactoryAddAtkCost: string;
  /** The functions that open at this level. */
  obtainMethod: (number | string)[];
}

export class PlayerLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PlayerLevelRef>('PlayerLevelRef', '${level}');

  getPlayerLevelRefById(level: number) {
    return this.rows.get(level);
  }

  getPlayerLevelRefList() {
    return this.rows.values();
  }
}
