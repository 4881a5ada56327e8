/** Data table of player levels and the limits that rise with them. */
import { single } from '../../framework/single';
import { RefLoader } from './RefLoader';

export interface PlayerLevelRef {
  level: number;
  /** Renown that the player needs for the next level. */
  targetRenown: number;
  /** Highest level to which the player can train talents (staff members). */
  maxTalentLevel: number;
  /** How many talents (staff members) can fight in the player's battle team. VIP levels can add more. */
  maxTalentNum: number;
  /** How many workers each of the player's shops can have. */
  maxWorkerNum: number;
  maxVehicleLevel: number;
  soulmateSkillLevelLimit: number;
  soulmateRandomDialogCountLimit: number;
  /** How many visitors can wait in the council hall. */
  count: number;
  /**
   * For each attribute, the value with which a talent (staff member) is sure to succeed in a mission. The values are
   * joined by "_" in this order: operate, minAtk, maxAtk, minHp, maxHp, power.
   */
  configValue: string;
  /** Price of strengthening the team that robs a rival's factory, such as "1_100002_50" for 50 diamonds. */
  superFactoryAddAtkCost: string;
  /** Ids of the features that are unlocked at this level. */
  obtainMethod: (number | string)[];
}

export class PlayerLevelRefMgr {
  static get it() {
    return single(this);
  }

  private readonly rows = RefLoader.it.gainDict<PlayerLevelRef>(
    'PlayerLevelRef',
    '${level}',
    (a, b) => a.level - b.level,
  );

  getPlayerLevelRefById(level: number) {
    return this.rows.get(level);
  }

  getPlayerLevelRefList() {
    return this.rows.values();
  }
}
