/** Limits of the factories (百味坊), and rules for the talents (staff members) who work there or rob rivals. */
import { GameUtil } from '../../core/util/GameUtil';
import { FightUtil } from '../talent/FightUtil';
import type { TalentInfoVO } from '../talent/TalentInfoVO';
import { TalentProxy } from '../talent/TalentProxy';
import type { TeamRules } from '../talent/teams';
import { SuperFactoryProxy } from './SuperFactoryProxy';
import { SuperFactoryRefMgr } from './SuperFactoryRefMgr';

const SIZE = 5;

export class SuperFactoryUtil {
  static getSuperFactoryReward(level: number, productId: number) {
    return SuperFactoryRefMgr.it.getReward(level, productId);
  }

  /** Returns the ids of all talents who work in a factory now. */
  static getDispatchTalentRefId(): number[] {
    return SuperFactoryProxy.re.getSuperFactoryInfoVOs().flatMap(({ talentRefId }) => talentRefId);
  }

  /** Returns the talents whose level is high enough to work in factories and to rob rivals. */
  static grownTalents(): TalentInfoVO[] {
    const least = GameUtil.getConstantRefNumber('superFactoryTalentMinLevel');
    return TalentProxy.re.talentInfoVOs.filter(({ level }) => level >= least);
  }

  /** Returns how many more times a talent can take part in robberies today. */
  static plundersLeft(talentRefId: number) {
    const record = SuperFactoryProxy.re.getTalentPlunderInfo(talentRefId);
    return record?.surplusCount ?? GameUtil.getConstantRefNumber('plunderMaxCount');
  }

  /** How often the player can rob rivals each day. */
  static get plundersToday() {
    return GameUtil.getConstantRefNumber('plunderOtherCount');
  }

  static get plundersLeftToday() {
    return Math.max(0, SuperFactoryUtil.plundersToday - SuperFactoryProxy.re.getPlunderedCount());
  }

  /** How often rivals can rob a factory until its items are ready. */
  static get plunderLimit() {
    return GameUtil.getConstantRefNumbers('canPlunderCount', '_')[0];
  }
}

export const productionTeam: TeamRules = {
  size: SIZE,
  free() {
    const busy = SuperFactoryUtil.getDispatchTalentRefId();
    return SuperFactoryUtil.grownTalents().filter(({ talentRefId }) => !busy.includes(talentRefId));
  },
};

/** Rules for the team that robs rivals. This team can include talents who work in a factory. */
export const plunderTeam: TeamRules = {
  size: SIZE,
  free: () =>
    SuperFactoryUtil.grownTalents().filter(({ talentRefId }) => SuperFactoryUtil.plundersLeft(talentRefId) > 0),
  power: ({ talentRefId }) => FightUtil.getTalentPower(talentRefId),
};
