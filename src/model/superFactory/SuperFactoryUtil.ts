/** What the factories' screens ask of the tables, and whom they may send. */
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

  /** Those who are out on runs. */
  static getDispatchTalentRefId(): number[] {
    return SuperFactoryProxy.re.getSuperFactoryInfoVOs().flatMap(({ talentRefId }) => talentRefId);
  }

  /** Grown far enough for runs and plunders. */
  static grownTalents(): TalentInfoVO[] {
    const least = GameUtil.getConstantRefNumber('superFactoryTalentMinLevel');
    return TalentProxy.re.talentInfoVOs.filter(({ level }) => level >= least);
  }

  static plundersLeft(talentRefId: number) {
    const record = SuperFactoryProxy.re.getTalentPlunderInfo(talentRefId);
    return record?.surplusCount ?? GameUtil.getConstantRefNumber('plunderMaxCount');
  }

  /** How often she may plunder each day. */
  static get plundersToday() {
    return GameUtil.getConstantRefNumber('plunderOtherCount');
  }

  static get plundersLeftToday() {
    return Math.max(0, SuperFactoryUtil.plundersToday - SuperFactoryProxy.re.getPlunderedCount());
  }

  /** How often one run can be plundered. */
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

/** Who works in a factory may plunder as well. */
export const plunderTeam: TeamRules = {
  size: SIZE,
  free: () =>
    SuperFactoryUtil.grownTalents().filter(({ talentRefId }) => SuperFactoryUtil.plundersLeft(talentRefId) > 0),
  power: ({ talentRefId }) => FightUtil.getTalentPower(talentRefId),
};
